import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { runInAction } from 'mobx'

/** The pages of a design, and how much of the editor stands around them. */
export function pageActions(controller: EngineFacade) {
  const { configurationStore } = controller
  return {
    'page.add': ({ index }: { readonly index?: number } = {}) => controller.addPage(undefined, index),
    'page.moveUp': () => controller.moveSelectedPageUp(),
    'page.moveDown': () => controller.moveSelectedPageDown(),
    'page.selectNext': () => controller.getPageManager().selectNextPage(),
    'page.selectPrevious': () => controller.getPageManager().selectPreviousPage(),
    toggleUserInterfaceVisibility() {
      runInAction(() => {
        configurationStore.hideUserInterface = !configurationStore.hideUserInterface
      })
    },
  }
}
