import type { EditorController } from '../controller/EditorController'
import { applyTheme } from '../creation/applyTheme'
import { forgetStored } from '../resources/saveSceneWithResources'
import type { StyleLibraries } from '../style-libraries'
import type { EditorSurfaceProps } from './EditorSurfaceProps'

/** What holds where the window says nothing. */
const defaults = {
  title: '',
  theme: 'light',
  readOnly: false,
  visible: true,
  viewedAt: 0,
  held: false,
  covered: false,
  firstPageOnly: false,
  showOutsidePage: false,
  saveState: 'saved',
} satisfies Partial<EditorSurfaceProps>

/** Everything that an editor shows of what the window knows. */
export type ShownState = EditorSurfaceProps &
  Required<Pick<EditorSurfaceProps, keyof typeof defaults>> & {
    /** What the tab's style holds, once it has been read. */
    readonly styleLibraries: StyleLibraries | null
  }

export const shownState = (
  properties: EditorSurfaceProps,
  styleLibraries: StyleLibraries | null = null,
): ShownState => ({
  ...defaults,
  ...(Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== undefined)) as EditorSurfaceProps),
  styleLibraries,
})

/** How an editor takes each thing, in this order. */
const take: { readonly [Key in keyof ShownState]?: (controller: EditorController, value: ShownState[Key]) => void } = {
  config: (controller, config) => (controller.config = config),
  title: (controller, title) => controller.setTitle(title),
  theme: ({ trelvo }, theme) => applyTheme(trelvo, theme),
  readOnly(controller, readOnly) {
    controller.setShortcuts(!readOnly)
    if (readOnly) controller.release()
  },
  covered: (controller, isCovered) => controller.cover(isCovered),
  showOutsidePage: (controller, shows) => controller.setShowOutsidePage(shows),
  firstPageOnly: (controller, isAlone) => void controller.setFirstPageOnly(isAlone),
  visible({ underWay, view }, visible) {
    view.setVisible(visible)
    underWay.see(visible)
  },
  noticesPlace: ({ trelvo }, place) => trelvo.ui.placeNotifications(place ?? undefined),
  styleLibraries: ({ libraries }, ofStyle) => libraries?.setStyle(ofStyle),
  variants: (controller, variants) => variants && controller.variants?.set(variants),
  failure: ({ engine }, failure) => failure && forgetStored(engine.editor),
  packs: ({ libraries }, packs = []) => libraries?.setPacks(packs),
}

/** Hands on what has changed. A new editor comes from no state at all. */
export function applyShownState(controller: EditorController, former: ShownState | undefined, next: ShownState): void {
  for (const key of Object.keys(take) as (keyof ShownState)[])
    if (former?.[key] !== next[key]) take[key]?.(controller, next[key] as never)
  const { ai } = controller
  // Out of sight everything stays as it was left.
  if (next.visible) ai?.allow(!!next.zelvanConnected && !next.readOnly)
}
