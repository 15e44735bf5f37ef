/*
 * Describes a product with two sides, shown over a garment as backdrop. It builds on the rules of
 * the two-sided setup and leaves its sample pages to the garment code.
 */
import { buildProductMockupPages, garmentOf, shirtColors } from '../setup-scenes/garments'
import type { Setup } from './Setup'
import { sides } from './twoSides'
import { around, usualSetup } from './usualSetup'

export const productMockup: Setup = {
  ...usualSetup,
  ...sides,
  padding: around(60, 50, 60, 70),
  // The area of the print is clipped by the design itself.
  clipsOutsidePage: false,
  spacing: 1250,
  scene: { backdropOf: garmentOf },
  // This replaces the method spread in from sides, so that one has to be called here, or the pages
  // would go without their names and locks.
  applyRules(controller) {
    sides.applyRules(controller)
    // That is the garment.
    controller.trelvo.engine.editor.setSetting('page/dimOutOfPageAreas', false)
  },
  buildSample: (engine, _config, addPage) => buildProductMockupPages(engine, addPage),
  sampleFiles: [
    'shirt-front.svg',
    'shirt-back.svg',
    ...shirtColors.flatMap((color) => [`apparel/${color}_front.png`, `apparel/${color}_back.png`]),
  ],
}
