global using System.Numerics;
global using kvo.engine.drawing;
global using kvo.engine.loop;
global using kvo.engine.scene;
