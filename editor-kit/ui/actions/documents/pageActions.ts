/*
 * Maps the page commands to the facade and its page manager, and adds a switch that hides or shows
 * the user interface through the configuration store.
 */
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { runInAction } from 'mobx'

/** The pages of a design, and how much of the editor stands around them. */
export function pageActions(facade: EngineFacade) {
  const { configurationStore } = facade
  return {
    'page.add': ({ index }: { readonly index?: number } = {}) => facade.addPage(undefined, index),
    'page.moveUp': () => facade.moveSelectedPageUp(),
    'page.moveDown': () => facade.moveSelectedPageDown(),
    'page.selectNext': () => facade.getPageManager().selectNextPage(),
    'page.selectPrevious': () => facade.getPageManager().selectPreviousPage(),
    toggleUserInterfaceVisibility() {
      // Changes the observable inside a MobX action, so that observers react once it has ended.
      runInAction(() => {
        configurationStore.hideUserInterface = !configurationStore.hideUserInterface
      })
    },
  }
}
