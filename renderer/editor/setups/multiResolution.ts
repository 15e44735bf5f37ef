/*
 * Describes a design made of several formats that are seen at once as one scene. Its sample pages
 * come from the configuration's artboards, each with its own place and size, and its rules let
 * pages be moved but neither resized nor rotated.
 */
import { buildSamplePage } from '../setup-scenes/buildSamplePage'
import type { Setup } from './Setup'
import { around, usualSetup } from './usualSetup'

/** Formats lie side by side like elements, and are moved like them. */
const movedLikeElements = {
  'page/allowMoveInteraction': true,
  'page/marqueeSelectOnBodyDrag': true,
  'page/restrictPageSelectionToBorderAndTitle': false,
  'page/allowResizeInteraction': false,
  'page/allowRotateInteraction': false,
}

export const multiResolution: Setup = {
  ...usualSetup,
  shows: 'scene',
  padding: around(70, 70, 70, 90),
  placesPages: true,
  namesPages: true,
  applyRules(controller) {
    const { engine } = controller.trelvo
    for (const [key, value] of Object.entries(movedLikeElements)) engine.editor.setSetting(key, value)
    // The settings hold for the whole editor, but this scope is set page by page, so only pages
    // that exist when the rules are applied receive it.
    for (const page of controller.pages()) engine.block.setScopeEnabled(page, 'layer/move', true)
  },
  // A configuration without artboards gives a sample without pages.
  buildSample(engine, { artboards = [] }, addPage) {
    const { block } = engine
    for (const { name, x, y, width, height } of artboards) {
      const page = addPage({ width, height })
      block.setName(page, name)
      block.setPosition(page, x, y)
      block.setClipped(page, true)
      buildSamplePage(engine, page)
    }
  },
}
