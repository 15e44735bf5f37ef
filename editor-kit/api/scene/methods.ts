/*
 * Describes the scene methods that are no more than a checked call of the engine; `SceneAPI` gets
 * them by extending `withMethods(sceneMethods)`. A row names the parameters in the order in which
 * callers pass them, `or` gives the value for one that is left out, and `from` names the engine's
 * method where it differs from the key, as `setSceneMode` does for `setMode`. Rows whose answer
 * comes later end in `abortable` or `promised`. So `createFromImage(url)` goes out with 300 dpi, a
 * scale factor of 1, the layout 'Free' and a spacing of 0.
 */
import type { BlockId } from 'editor-kit/module'
import { min, number as numberSchema } from 'superstruct'
import { requireScene } from '../frame/currentScene'
import { call, read, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import {
  block,
  blocks,
  existingScene,
  flag,
  integer,
  matching,
  number,
  scene,
  text,
  unchecked,
} from '../frame/methods/parameters'
import { angleUnit, designUnit, fontSizeUnit, sceneLayout, sceneMode } from '../values/enumerations'

/**
 * Zero itself passes, as `min` includes its bound; a negative number is refused.
 */
const atLeastZero = (name: string) => matching(name, min(numberSchema(), 0))

/** The current scene when none is given. */
const anyScene = unchecked('scene')
  .or()
  .sentAs((given: BlockId | undefined, engine) => given ?? requireScene(engine))

/**
 * Shared by both clamping methods, where their place differs: right after the ids for the camera
 * position, but after the two zoom limits for the zoom. The order left, top, right, bottom is that
 * of the call, and `as const` keeps the tuple's length and types when it is spread into a row.
 */
const paddings = [
  number('paddingLeft').or(0),
  number('paddingTop').or(0),
  number('paddingRight').or(0),
  number('paddingBottom').or(0),
] as const

/** Growing with the zoom. */
const scaledPaddings = [
  number('scaledPaddingLeft').or(0),
  number('scaledPaddingTop').or(0),
  number('scaledPaddingRight').or(0),
  number('scaledPaddingBottom').or(0),
] as const

/** The scene as a whole, its pages and the camera. */
export const sceneMethods = describeMethods({
  createFromImage: write(
    text('url'),
    atLeastZero('dpi').or(300),
    atLeastZero('pixelScaleFactor').or(1),
    matching('sceneLayout', sceneLayout).or('Free'),
    unchecked('spacing').or(0),
    unchecked('spacingInScreenSpace').or(false),
  ).from('createSceneFromImage').abortable,
  createFromVideo: write(text('url')).from('createSceneFromVideo').abortable,
  applyTemplateFromString: write(text('content')).promised,
  applyTemplateFromURL: write(text('url')).abortable,

  setMode: write(existingScene, matching('mode', sceneMode)).from('setSceneMode'),
  setLayout: write(existingScene, matching('layout', sceneLayout)).from('setSceneLayout'),
  getLayout: read(existingScene).from('getSceneLayout'),
  setDesignUnit: write(scene, matching('designUnit', designUnit)),
  getDesignUnit: read(scene),
  setFontSizeUnit: write(scene, matching('fontSizeUnit', fontSizeUnit)),
  getFontSizeUnit: read(scene),
  setAngleUnit: write(scene, matching('angleUnit', angleUnit)),
  getAngleUnit: read(scene),

  addMarker: write(existingScene, text('name'), number('time'), number('duration').or(0)).from('addSceneMarker'),
  getMarkers: read(existingScene).from('getSceneMarkers'),
  removeMarker: write(existingScene, integer('index')).from('removeSceneMarker'),

  getPages: read(),
  setCurrentPages: write(blocks('pages')),
  getCurrentPages: read(),

  setZoomLevel: write(scene, atLeastZero('zoomLevel').or(1)),
  getZoomLevel: read(scene),
  disableZoomAutoFit: write(block('blockOrScene')),
  isZoomAutoFitEnabled: read(block('blockOrScene')),
  unstable_enableCameraPositionClamping: call(blocks('ids'), ...paddings, ...scaledPaddings),
  unstable_disableCameraPositionClamping: call(anyScene),
  unstable_isCameraPositionClampingEnabled: call(anyScene),
  unstable_enableCameraZoomClamping: call(
    blocks('ids'),
    number('minZoomLimit').or(-1),
    number('maxZoomLimit').or(-1),
    ...paddings,
  ),
  unstable_disableCameraZoomClamping: call(anyScene),
  unstable_isCameraZoomClampingEnabled: call(anyScene),

  setCMYKProfile: write(text('uri')).abortable,
  getCMYKProfileInfo: read(),
  removeCMYKProfile: write(),
  getColorRenderingIntent: read(),
  setColorRenderingIntent: write(integer('intent')),
  isBlackPointCompensationEnabled: read(),
  setBlackPointCompensationEnabled: write(flag('enabled')),
})
