namespace kvo.engine.input;

// An event is handled by the first object, from the touched one upwards, with an enabled component for it; there, each
// such component is called in order. All events of a drag go to the object that has an IDrag.

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Handles a press and release on the same object, also after a long press.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Handles a press, or a pressed pointer that moves onto the object. Hovering doesn't count.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

/// <summary>Handles a release, or a pressed pointer that leaves the object.</summary>
public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }

/// <summary>Handles a press that may become a drag.</summary>
public interface IPossibleDrag { void OnPossibleDrag(PointerEvent pointer); }

public interface IDragBegin { void OnBeginDrag(PointerEvent pointer); }

public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IDragEnd { void OnEndDrag(PointerEvent pointer); }

public interface IWheel { void OnWheel(PointerEvent pointer); }
