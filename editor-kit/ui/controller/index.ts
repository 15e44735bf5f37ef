/** What an editor does with its design beyond single calls of the engine. */

export {
  applyAssetById,
  confirmAssetAction,
  pendingAssetDrags,
  shouldPromptBeforeApply,
} from './assets/applyAssetById'
export { addAssetToScene, replaceAssetOnBlock } from './assets/applyByPerson'
export { createAssetSourceHandle } from './assets/createAssetSourceHandle'
export { showAssetError } from './assets/showAssetError'
export { animateCamera, animateCameraTo, type CameraAnimation, normalizeCameraAnimation } from './camera/animateCamera'
export { zoomToBlockWithPadding } from './camera/zoomToBlockWithPadding'
export { CopyPasteManager } from './clipboard/CopyPasteManager'
export { EngineFacade } from './EngineFacade'
export { selectParentOrDeselectAll, ungroupBlocks } from './editing/groups'
export { placeBeside } from './editing/placeBeside'
export { useDesignElements } from './elements/useDesignElements'
export { BatchedEventEmitter } from './events/BatchedEventEmitter'
export { UndoManager } from './history/UndoManager'
export { nextFrame } from './nextFrame'
export { ActivePageTracker } from './pages/ActivePageTracker'
export {
  type GridGuides,
  getGridGuides,
  readGridSettings,
  readPageGuidesSource,
  setGridGuides,
} from './pages/gridGuides'
export { defaultPrintMarkOptions, printMarkValues } from './pages/printMarks'
export { applyPageFormat, spacePages } from './scenes/sceneSetup'
export { forgetTimelineActionBridge, getTimelineActionBridge } from './time/TimelineActionBridge'
