import themes from '../themes/themes.json'
import editorCatalog from './editor-catalog.json'
import filmstrip from './filmstrip.json'
import horizontalStack from './horizontal-stack.json'
import multiResolution from './multi-resolution.json'
import photoEditor from './photo-editor.json'
import productMockup from './product-mockup.json'
import slideDeck from './slide-deck.json'
import storeListing from './store-listing.json'
import twoSides from './two-sides.json'
import verticalStack from './vertical-stack.json'
import videoScenes from './video-scenes.json'
import videoTimeline from './video-timeline.json'

/**
 * This folder's files as they are written, by the key under which the catalogue's file names are looked up. The large
 * tables, jobs and placements, are not among them: the window starts without those and loads them through their own faces.
 */
export const builtInConfigurations: Readonly<Record<string, unknown>> = {
  '../../configurations/editor-catalog.json': editorCatalog,
  '../../configurations/themes.json': themes,
  '../../configurations/vertical-stack.json': verticalStack,
  '../../configurations/filmstrip.json': filmstrip,
  '../../configurations/slide-deck.json': slideDeck,
  '../../configurations/store-listing.json': storeListing,
  '../../configurations/horizontal-stack.json': horizontalStack,
  '../../configurations/two-sides.json': twoSides,
  '../../configurations/video-timeline.json': videoTimeline,
  '../../configurations/product-mockup.json': productMockup,
  '../../configurations/multi-resolution.json': multiResolution,
  '../../configurations/video-scenes.json': videoScenes,
  '../../configurations/photo-editor.json': photoEditor,
}
