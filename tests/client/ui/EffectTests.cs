/*
 * Checks how ParticleResourceLoader creates effects from table rows and templates, and what
 * becomes of them afterwards. The constructor builds the world that the tests share: a drawing
 * factory, a finished scene change, the effect table and one template, and only then the preload.
 * Fighter is the unit on which an effect can be placed. The tests call Generate by row id or by
 * name and compare positions, scales, lifetimes and the logged Complaints.
 */
using kvo.engine.skeleton;
using kvo.engine.templates;

namespace kvo.client.tests.ui;

public sealed class EffectTests : UiTest
{
    /// <summary>Stands at (2, 1) with a leg half a unit below.</summary>
    sealed class Fighter : IFigureOwner
    {
        readonly SkeletonView m_figure = new SceneObject("Fighter").Add<SkeletonView>();

        public Fighter()
        {
            // Bone offsets count in hundredths of a world unit: -50 below the root puts EF_Leg at
            // y = 1 - 0.5 = 0.5, the height that the tests expect.
            m_figure.Data =
                new SkeletonData { bones = [new() { name = "root" }, new() { name = "EF_Leg", parent = 0, y = -50f }] };
            Place.LocalPosition = BattlePosition;
        }

        public Placement Place => m_figure.Place;
        public Vector3 BattlePosition => new(2f, 1f, 0f);
        public SkeletonView GetSkeletonAnimation() => m_figure;
        public void AddFloatUnaffectedLostSeparationObject(SceneObject? target) => target!.SetParent(m_figure.Object);
    }

    readonly ParticleResourceLoader m_effects = new SceneObject("Effects").Add<ParticleResourceLoader>();

    public EffectTests()
    {
        new SceneObject("Drawings").Add<GeneralGameObjectFactory>();
        Host.Scenes.Source = _ => [TemplateReader.Read("scene", "Scene\n  + TestScene", Host.Assets.Components, this)];
        new SceneObject("Scenes").Add<SceneChanger>().MoveScene(SceneType.Title);
        while (SceneChanger.Instance.IsChanging) Host.Frame();
        // Row 1 is attached, and its drawSize of 150 comes out as scale 1.5. Row 2 has no size and
        // comes out as scale 1. Row 3 names EF_Lost, for which no template is stored.
        StoreTables(("effect_data.asset", JsonMapper.Read<cEffectDataTable>("""
            {"table":[
              {"id":1,"effectId":10,"effect":"EF_Burst","drawSize":150,"targetBone":2,"attach":true,"preload":true},
              {"id":2,"effectId":10,"effect":"EF_Burst","targetBone":2},
              {"id":3,"effectId":11,"effect":"EF_Lost"}]}
            """)));
        Store(static (path, writer) => writer.AddTemplate(path, "EF_Burst world 0,0,0\n  + SpriteView"),
            eGeneralGameObjectType.EffectObject.GetPrefabPath("EF_Burst"));
        Run(m_effects.PreLoadCommon());
        // The new scene misses much that this game hasn't.
        Complaints.Clear();
    }

    [Fact]
    public void An_attached_effect_goes_with_its_unit_and_another_stays_where_it_burst()
    {
        var unit = new Fighter();
        var attached = m_effects.Generate(1, unit)!;
        Assert.Equal((new Vector3(2f, 0.5f, 0f), 1.5f), (attached.Place.Position, attached.Place.LocalScale.X));
        var loose = m_effects.Generate("EF_Burst", new Vector3(5f, 0f, 0f))!;
        Assert.Equal(5f, loose.Place.Position.X);
        loose = m_effects.Generate(2, unit)!;
        Assert.Equal((new Vector3(2f, 0.5f, 0f), 1f), (loose.Place.LocalPosition, loose.Place.LocalScale.X));
        unit.Place.LocalPosition = new Vector3(4f, 1f, 0f);
        Assert.Equal((4f, 2f), (attached.Place.Position.X, loose.Place.Position.X));

        // Clear removes the loose effect but spares the attached one, which lives on with its
        // unit.
        m_effects.Clear();
        Assert.Equal((true, false), (attached.IsAlive, loose.IsAlive));
    }

    [Fact]
    public void Who_asks_for_an_effect_that_is_missing_gets_an_empty_one_and_for_an_unknown_one_none()
    {
        Assert.Equal("MissingEffectObject", m_effects.Generate(3, Vector3.Zero)!.Name);
        // A known row without a template still yields an object, but an unknown id yields null, so
        // callers have to check.
        Assert.Null(m_effects.Generate(99, Vector3.Zero));
        Assert.Equal(["not found effectId:11", "not found effectdata:99"], Complaints);
    }
}
