/*
 * Describes a design with a front and a back that stand in a row. Its rules, which the product
 * mockup uses too, keep the set of pages as it is.
 */
import { also, selectedPages } from './pageRules'
import type { Setup } from './Setup'
import { row, usualSetup } from './usualSetup'

/** Two pages that belong to one thing. */
export const sides = {
  hasTwoSides: true,
  namesPages: true,
  applyRules(controller) {
    const { feature, engine } = controller.trelvo
    feature.disable(['zv.zelvan.page.add', 'zv.zelvan.page.move'])
    for (const id of ['zv.zelvan.delete', 'zv.zelvan.duplicate'])
      feature.set(
        id,
        also(() => selectedPages(controller) === 0),
      )
    // The first page is the front and any later one is named Back. The scopes lock the pages
    // themselves, whereas the rules above act on the editor's features.
    for (const [index, page] of controller.pages().entries()) {
      engine.block.setName(page, index === 0 ? 'Front' : 'Back')
      for (const scope of ['lifecycle/destroy', 'lifecycle/duplicate']) engine.block.setScopeEnabled(page, scope, false)
    }
  },
} satisfies Partial<Setup>

export const twoSides: Setup = { ...usualSetup, ...row, ...sides }
