namespace kvo.engine.input;

// An event goes to the first object, from the one that was hit upwards, with an effective component of its kind,
// and there to each such component in order. Those of a drag all go to the object that has an IDrag.

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Hears of a press and release on the same object, also after a long press.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Hears of a press, or of a pressed pointer that moves in. Hovering is no entering.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

/// <summary>Hears of a release, or of a pressed pointer that moves out.</summary>
public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }

/// <summary>Hears of a press, before anybody knows whether it becomes a drag.</summary>
public interface IPossibleDrag { void OnPossibleDrag(PointerEvent pointer); }

public interface IDragBegin { void OnBeginDrag(PointerEvent pointer); }

public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IDragEnd { void OnEndDrag(PointerEvent pointer); }

public interface IWheel { void OnWheel(PointerEvent pointer); }
