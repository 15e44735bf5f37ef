/*
 * Takes a running editor back to a blank state and then lets the host configure it again. It works
 * through the editor object for the engine, the features, the bars and the shortcuts, and changes
 * the stores directly for the component orders and the declared version. The sequence matters: the
 * role comes before the single settings, and the reset callbacks come after everything else.
 */
import type { SettingValue } from 'editor-kit/api'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { applyThemeColorsToEngine } from 'editor-kit/ui/root'
import type { ConfigurationStore, UserInterfaceStore } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'

/** How a canvas behaves that nobody has configured. */
const settings: Readonly<Record<string, SettingValue>> = {
  'features/implicitUpdatesEnabled': true,
  'timeline/trackVisibility': 'all',
  'timeline/transitionControlVisibility': 'hover',
  doubleClickSelectionMode: 'Direct',
  'page/allowCropInteraction': false,
  'page/title/show': false,
  'page/title/showOnSinglePage': false,
  'page/title/showPageTitleTemplate': false,
  'page/title/appendPageName': false,
  'page/title/canEdit': true,
  'page/dimOutOfPageAreas': false,
  'controlGizmo/showCropHandles': true,
  'controlGizmo/showCropScaleHandles': true,
  'controlGizmo/moveHandleVisibility': 'auto',
  'controlGizmo/resizeHandlesVisibility': 'auto',
  'controlGizmo/scaleHandlesVisibility': 'auto',
  'controlGizmo/rotateHandlesVisibility': 'auto',
  'controlGizmo/blockScaleDownLimit': 8,
  'touch/dragStartCanSelect': true,
  'touch/singlePointPanning': true,
  'touch/pinchAction': 'Scale',
  'touch/rotateAction': 'Rotate',
  'mouse/enableScroll': true,
  'mouse/enableZoom': true,
  'blockAnimations/enabled': true,
  'playback/showAllBlocks': false,
  'placeholderControls/showOverlay': false,
  'placeholderControls/showButton': false,
  renderTextCursorAndSelectionInEngine: true,
  positionSnappingThreshold: 4,
  rotationSnappingThreshold: 0.15,
  'grid/enabled': false,
  'grid/snapEnabled': false,
  'page/safetyRevealDuringTransform': false,
  'camera/clamping/overshootMode': 'Reverse',
  'colorMaskingSettings/secondPass': false,
  useSystemFontFallback: false,
  forceSystemEmojis: true,
}

interface ResetStores {
  readonly configurationStore: ConfigurationStore
  readonly userInterfaceStore: UserInterfaceStore
}

/** Makes an editor blank, for a host that configures it afresh: no features, no bars, no shortcuts. */
export function resetEditor(
  trelvo: EditorObject,
  { configurationStore, userInterfaceStore }: ResetStores,
  within: Element,
): void {
  const { engine, feature, shortcuts, ui } = trelvo
  // Brings back what the role allows by default.
  engine.editor.setRole(engine.editor.getRole())
  // Follows the role, so that where both touch a setting the value from the table stands.
  for (const [key, value] of Object.entries(settings)) engine.editor.setSetting(key, value)
  // A failure to read the colours must not end the reset, as the steps below don't depend on them.
  try {
    applyThemeColorsToEngine(engine, within)
  } catch {
    // An editor that has just been moved loads its theme again, and then takes the colours by itself.
  }
  engine.editor.setSetting('doubleClickToCropEnabled', feature.isEnabled('zv.zelvan.crop'))
  ui.setView('default')
  ui.setNavigationBarPosition('top')
  ui.setInspectorBarPosition('top')
  ui.closePanel('*')
  feature.disable('zv.zelvan.*')
  shortcuts.clear()
  // One action for both changes, so that observers react once, when the orders and the version are
  // both gone. The version has to go because it described the configuration that is being dropped;
  // the next one declares its own.
  runInAction(() => {
    userInterfaceStore.orders.clearAllOrders()
    configurationStore.editorCompatibilityVersion = undefined
  })
  // Comes last because hosts configure the editor anew in here, and any step above would wipe that
  // out again. The callbacks run in the order of their registration. An error from one passes to
  // whoever asked for the reset, and those after it are not called.
  for (const callback of configurationStore.resetCallbacks) callback(trelvo)
}
