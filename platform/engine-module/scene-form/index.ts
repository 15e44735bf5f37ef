/**
 * Scenes as text, for whoever writes and edits them without drawing: `Blocks` and the tree's functions are the same as in a
 * running engine.
 */
export * from '../document'
export { Geometry } from '../geometry'
export { shownColor } from '../properties/shownColor'
export { type BlockValues, findBlockType, rgba } from '../schema'
export { replaceStretch } from '../text/content/edit'
export { builtInFont, contentOf, writeContent } from '../text/content/TextContent'
export { nearestFont } from '../text/content/typefaces'
export { TrackTimes } from '../time/TrackTimes'
export * from './archiveForm'
export { OwnTexts } from './OwnTexts'
export { blocksToText, checkScene, makeCopies, makeScene, type ReadText, readText, sceneToText } from './sceneText'
export { isSceneText, lettersOf } from './textFrame'
