/*
 * Gives callers the operations on scenes: making them, laying out their pages, and reading or
 * changing units, current pages and markers. Callers pass ids; `needScene` turns an id into the
 * block or refuses it, `keptValue` checks what they want to set, and the neighbouring modules do
 * the work on the blocks. Two commands for layout and for listing blocks are registered as a side
 * effect when the operations are built.
 */
import {
  type BlockId,
  type DesignUnit,
  type FontSizeUnit,
  type NativeEngine,
  type SceneLayout,
  type SceneOperations,
  sceneLayouts,
} from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { accessors, keptValue } from '../properties'
import { longTypeName } from '../schema'
import { currentPage, pagesShownAlone } from './currentPage'
import { layOutPages, needScene, newScene, pagesOf } from './newScene'
import { profileOperations } from './profileOperations'
import { setDesignUnit } from './setDesignUnit'

/** Making scenes of media and everything about the camera have folders of their own. */
type SceneCore = Omit<SceneOperations, keyof CameraOperations | 'createSceneFromImage' | 'createSceneFromVideo'>
/**
 * `SceneCore` leaves out whatever matches here, so an operation with such a name has to be
 * provided elsewhere.
 */
export type CameraOperations = Pick<
  NativeEngine,
  Extract<
    keyof SceneOperations,
    | `${string}Zoom${string}`
    | `${string}Camera${string}`
    | `zoomTo${string}`
    | `findNearest${string}`
    | `${string}SafeAreaInsets`
  >
>

export function sceneOperations(engine: Engine): SceneCore {
  const { answers, blocks, commands } = engine

  // Units left `undefined` fall back to the defaults of `newScene`, pixels and points. The present
  // scene is destroyed on the way, so ids of its blocks are no longer valid afterwards.
  const emptyScene = (layout: SceneLayout, designUnit?: DesignUnit, fontSizeUnit?: FontSizeUnit): BlockId => {
    const scene = newScene(engine, layout, designUnit, fontSizeUnit)
    engine.histories.beginAfterThisRun()
    return scene.id
  }

  commands.add({
    'ozm/scene/changeLayout': ([id, layout, spacing, inScreenSpace]: readonly [BlockId, number, number, boolean]) => {
      // Both values are checked before the pages move, so a refused spacing leaves the layout as
      // it was.
      const gap = keptValue('stack/spacing', spacing)
      const isOnScreen = keptValue('stack/spacingInScreenspace', inScreenSpace)
      // The layout arrives as a position in `sceneLayouts`; a number outside the list means
      // `Free`.
      layOutPages(engine, needScene(engine, id), sceneLayouts[layout] ?? 'Free')
      // A stack stays in the scene even under `Free`, and then takes the new spacing, too.
      for (const stack of blocks.ofType('stack')) {
        blocks.write(stack, 'stack/spacing', gap)
        blocks.write(stack, 'stack/spacingInScreenspace', isOnScreen)
      }
    },
    'ozm/scene/getAll': () =>
      engine.order
        .all()
        .filter(({ type }) => type.group === 'design')
        .map(({ id, type, values }) => ({
          id,
          typeId: longTypeName(type),
          // The camera and what only holds pages are nothing that a person works on.
          isSelectable: values.selectionEnabled && !['scene', 'stack', 'camera'].includes(type.name),
        })),
  })

  return {
    ...profileOperations(engine),
    ...accessors(engine, undefined, {
      SceneMode: 'scene/mode',
      FontSizeUnit: 'fontSizeUnit',
      AngleUnit: 'angleUnit',
    }),
    ...answers.results({
      createScene: (layout) => emptyScene(layout),
      // Callers name the layout last, `emptyScene` takes it first.
      createSceneWithUnits: (designUnit, fontSizeUnit, layout) => emptyScene(layout, designUnit, fontSizeUnit),
      getSceneLayout: (id) => needScene(engine, id).values['scene/layout'],
      setSceneLayout: (id, layout) => layOutPages(engine, needScene(engine, id), keptValue('scene/layout', layout)),
      getDesignUnit: (id) => needScene(engine, id).values.designUnit,
      setDesignUnit: (id, unit) => setDesignUnit(engine, needScene(engine, id), keptValue('designUnit', unit)),
      getCurrentPage: (id) => {
        const page = currentPage(engine, needScene(engine, id))
        if (!page) throw new Failure('The scene has no page.')
        return page.id
      },
      setCurrentPages: (ids) => {
        // The list is assigned only once every id has proved to be a page, so one wrong id leaves
        // the former choice in place. An empty list is allowed: in single page mode the first page
        // is then shown.
        engine.currentPages = ids.map((id) => {
          const page = blocks.need(id)
          if (page.type.name !== 'page') throw new Failure(`A block of type ${page.type.name} is no page.`)
          return page
        })
        engine.screen.repaint()
      },
      addSceneMarker: (id, name, time, duration) => {
        const scene = needScene(engine, id)
        // A new list is written and the former one stays unchanged for whoever still holds it.
        blocks.write(scene, 'markers', [...scene.values.markers, { name, time, duration }])
      },
      removeSceneMarker: (id, index) => {
        const scene = needScene(engine, id)
        // This also refuses negative positions, for which `toSpliced` would count from the end: -1
        // would remove the last marker.
        if (!scene.values.markers[index]) throw new Failure(`The scene has no marker ${index}.`)
        blocks.write(scene, 'markers', scene.values.markers.toSpliced(index, 1))
      },
    }),
    ...answers.resultLists({
      getPages: () => (engine.scene ? pagesOf(engine, engine.scene).map(({ id }) => id) : []),
      // An empty list can mean that single page mode is off and all pages are shown.
      getCurrentPages: () => (pagesShownAlone(engine) ?? []).map(({ id }) => id),
      getSceneMarkers: (id) => needScene(engine, id).values.markers.map((marker) => ({ ...marker })),
    }),
  }
}
