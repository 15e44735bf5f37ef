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
const take: { readonly [Key in keyof ShownState]?: (editor: EditorController, value: ShownState[Key]) => void } = {
  config: (editor, config) => (editor.config = config),
  title: (editor, title) => editor.setTitle(title),
  theme: ({ sdk }, theme) => applyTheme(sdk, theme),
  readOnly(editor, readOnly) {
    editor.setShortcuts(!readOnly)
    if (readOnly) editor.release()
  },
  covered: (editor, isCovered) => editor.cover(isCovered),
  showOutsidePage: (editor, shows) => editor.setShowOutsidePage(shows),
  firstPageOnly: (editor, isAlone) => void editor.setFirstPageOnly(isAlone),
  visible({ underWay, view }, visible) {
    view.setVisible(visible)
    underWay.see(visible)
  },
  noticesPlace: ({ sdk }, place) => sdk.ui.placeNotifications(place ?? undefined),
  styleLibraries: ({ libraries }, ofStyle) => libraries?.setStyle(ofStyle),
  variants: (editor, variants) => variants && editor.variants?.set(variants),
  failure: ({ engine }, failure) => failure && forgetStored(engine.editor),
  packs: ({ libraries }, packs = []) => libraries?.setPacks(packs),
}

/** Hands on what has changed. A new editor comes from no state at all. */
export function applyShownState(editor: EditorController, former: ShownState | undefined, next: ShownState): void {
  for (const key of Object.keys(take) as (keyof ShownState)[])
    if (former?.[key] !== next[key]) take[key]?.(editor, next[key] as never)
  const { ai } = editor
  // Out of sight everything stays as it was left.
  if (next.visible) ai?.allow(!!next.zelvanConnected && !next.readOnly)
}
