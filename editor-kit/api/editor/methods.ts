/*
 * Describes the editor methods that need no code beyond a parameter list and, at times, a small
 * conversion; `EditorAPI` is built on this table and calls some of its entries itself, such as
 * `getCapabilityState` and `defaultURIResolver`. Entries are marked as call, read, readAlways or
 * write, and parameters stand in the order the caller passes them. `from` names an engine method
 * that differs from the public one, as when `getSpotColorRGBA` uses `getSpotColorRGB`, and `as`
 * converts the answer, which is how engine colours pass through `toColor`.
 */
import { call, read, readAlways, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import {
  block,
  blocks,
  flag,
  integer,
  number,
  rgba,
  text,
  unchecked,
  uncheckedColor,
} from '../frame/methods/parameters'
import { toColor } from '../values/color'

/**
 * The block whose highlighting or selection is read or switched. Entries that take several blocks
 * use `blocks('ids')` instead.
 */
const id = block('id')
/**
 * Shared by the setting methods that work on one fixed type, and by the lookups of a setting's
 * type and enum options. `getSetting` and `setSetting` in `EditorAPI` aren't in this table,
 * because they must ask for the type before they can choose among the typed engine methods.
 */
const keypath = text('keypath')
/**
 * Serves unrelated entries: spot colours, `getCapabilityState` and `trackEvent`. A stricter rule
 * made for one of them would bind the others too.
 */
const name = text('name')
/**
 * Turns the bend, add or delete mode of vector editing on or off. The three modes have separate
 * setters, and each has its own getter marked `readAlways`.
 */
const active = flag('active')

/** Modes, history, settings, roles, named colours, buffers and resources. */
export const editorMethods = describeMethods({
  _update: write()
    .from('update')
    .as((): void => {}),
  getEditMode: readAlways(),
  getCursorType: read(),
  getCursorRotation: read(),
  getTextCursorPositionInScreenSpaceX: read(),
  getTextCursorPositionInScreenSpaceY: read(),
  unstable_isInteractionHappening: read(),
  isHighlightingEnabled: read(id),
  setHighlightingEnabled: write(id, flag('enabled')),
  isSelectionEnabled: read(id),
  setSelectionEnabled: write(id, flag('enabled')),

  createHistory: write(),
  destroyHistory: write(unchecked('history')),
  setActiveHistory: write(unchecked('history')),
  getActiveHistory: read(),
  addUndoStep: write(),
  addUndoStepOf: write(blocks('ids')),
  removeUndoStep: write(),
  forgetChanges: write(blocks('ids')),
  forgetBlocks: write(blocks('ids')),
  undo: write(),
  redo: write(),
  canUndo: read(),
  canRedo: read(),

  hasSelectedVectorNode: readAlways(),
  hasSelectedVectorControlPoint: readAlways(),
  addVectorNode: write(),
  deleteVectorNode: write(),
  deleteSelectedVectorControlPoints: write(),
  toggleSelectedVectorNodeSmooth: write(),
  setVectorEditBendMode: write(active),
  setVectorEditAddMode: write(active),
  setVectorEditDeleteMode: write(active),
  getVectorEditBendMode: readAlways(),
  getVectorEditAddMode: readAlways(),
  getVectorEditDeleteMode: readAlways(),
  setSelectedVectorNodeMirrorMode: write(number('mode')),
  getSelectedVectorNodeMirrorMode: readAlways(),

  setRole: write(unchecked('role')),
  getRole: read(),
  findAllScopes: read(),
  setGlobalScope: write(text('key'), text('value')),
  getGlobalScope: read(text('key')),

  setSettingBool: write(keypath, flag('value')),
  getSettingBool: read(keypath),
  setSettingInt: write(keypath, integer('value')),
  getSettingInt: read(keypath),
  setSettingFloat: write(keypath, number('value')),
  getSettingFloat: read(keypath),
  setSettingString: write(keypath, text('value')),
  getSettingString: read(keypath),
  setSettingEnum: write(keypath, text('value')),
  getSettingEnum: read(keypath),
  setSettingColor: write(keypath, uncheckedColor('color')),
  getSettingColor: read(keypath).as(toColor),
  setSettingColorRGBA: write(keypath, ...rgba),
  getSettingColorRGBA: read(keypath),
  getSettingEnumOptions: call(keypath),
  getSettingType: call(keypath),
  findAllSettings: read(),

  findAllSpotColors: read(),
  getSpotColorRGBA: read(name).from('getSpotColorRGB'),
  getSpotColorCMYK: read(name),
  setSpotColorRGB: write(name, number('r'), number('g'), number('b')),
  setSpotColorCMYK: write(name, number('c'), number('m'), number('y'), number('k')),
  removeSpotColor: write(name),
  setSpotColorForCutoutType: write(text('type'), text('color')),
  /** Marked as a change: its answer isn't followed. */
  getSpotColorForCutoutType: write(text('type')),
  convertColorToColorSpace: read(uncheckedColor('color'), text('colorSpace')).as(toColor),
  loadCMYKProfile: write().abortable,

  createBuffer: call(),
  destroyBuffer: call(unchecked('uri')),
  setBufferData: call(unchecked('uri'), integer('offset'), unchecked('data')),
  setBufferLength: call(unchecked('uri'), integer('length')),
  getBufferLength: call(unchecked('uri')),
  cloneBuffers: call(),
  restoreBuffers: call(unchecked('buffers')),
  defaultURIResolver: call(text('uri')),
  getAbsoluteURI: call(unchecked('uri')).promised,
  getMimeType: call(text('uri')).abortable,
  getFontMetrics: call(text('fontFileUri')).abortable,
  findAllTransientResources: call(),
  findAllMediaURIs: call(),
  getResourceData: call(text('uri'), integer('chunkSize'), unchecked('onData')),
  relocateResource: call(text('currentUrl'), text('relocatedUrl')),

  getCapabilityState: readAlways(name),
  getEngineVersion: read(),
  getAvailableMemory: read(),
  getUsedMemory: read(),
  getMaxExportSize: read(),

  startTracking: write(unchecked('userId')),
  setTrackingMetadata: write(unchecked('metadata')),
  getTrackingMetadata: read(),
  trackEvent: write(name, text('payload').or('')),
  overrideTrackingEndpoint: write(text('address')),
})
