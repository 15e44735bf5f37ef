/*
 * Registers the components of the editor's bars and menus, the dock's library entry and the
 * caption panel. Each group gets just those of the editor, facade, store and configuration that it
 * needs; the few without a registering function of their own are entered here directly. Nothing is
 * drawn yet, this only ties ids to components.
 */
import { registerCaptionPanelComponents } from 'editor-kit/ui/clip-controls'
import { usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import type { EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import type { EditorConfiguration, UserInterfaceStore } from 'editor-kit/ui/stores'
import { AddPageButton } from './canvas-bar/AddPageButton'
import { SettingsButton } from './canvas-bar/SettingsButton'
import { registerCanvasMenuComponents } from './canvas-menu'
import { registerVideoClipMenuComponents } from './clip-menu'
import { libraryEntry } from './dock/libraryEntry'
import { registerInspectorBarComponents } from './inspector-bar'
import { layerMenuItems } from './layer-menu/layerMenuItems'
import { registerNavigationBarComponents } from './navigation-bar'
import { registerTimelineControlsComponents } from './timeline-controls/timelineControls'

interface Furnished {
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly store: UserInterfaceStore
  readonly config: EditorConfiguration
}

/** A later registration under the same id takes the place of one of these. */
export function registerBars({ trelvo, facade, store, config }: Furnished): void {
  // The flag is read once here, so the entry keeps its kind however the configuration changes
  // later.
  const dockEntry = libraryEntry(usesLegacySceneModeChecks(config.featureFlags))
  trelvo.ui.registerComponent('zv.zelvan.assetLibrary.dock', dockEntry)
  registerCanvasMenuComponents(trelvo, facade, store)
  registerInspectorBarComponents(trelvo, store)
  registerNavigationBarComponents(trelvo, store, config)
  registerVideoClipMenuComponents(trelvo, store)
  // View components go to the store, whereas the dock entry above goes through the editor's `ui`;
  // a replacement has to come after this call to win.
  store.unstable_registerViewComponent('zv.zelvan.settings.canvasBar', SettingsButton)
  store.unstable_registerViewComponent('zv.zelvan.page.add.canvasBar', AddPageButton)
  // The keys of `layerMenuItems` end the ids, so renaming one there changes what the menu is known
  // by.
  for (const [name, component] of Object.entries(layerMenuItems))
    store.unstable_registerViewComponent(`zv.zelvan.layerList.menu.${name}`, component)
  registerTimelineControlsComponents(store)
  registerCaptionPanelComponents(store)
}
