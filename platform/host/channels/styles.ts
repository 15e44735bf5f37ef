import { Refusal } from '../Refusal'
import { openTabs } from '../snapshot/designViews'
import { changeDesign, neighbourOf, selecting } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { StoredDesign, StoredStyle } from '../store/records'
import { copyOfStyle } from './copyOfStyle'
import type { Handlers } from './Handlers'

type StyleChannels =
  | 'brandOpen'
  | 'brandEdit'
  | 'brandAddAsset'
  | 'brandReveal'
  | 'brandDuplicate'
  | 'brandDelete'
  | 'styleFolderRemove'
  | 'styleFont'
  | 'styleFonts'
  | 'styleFontAdd'

const notYet = () => {
  throw new Refusal('Styles can’t be edited here yet.')
}

export const styleChannels: Handlers<StyleChannels> = {
  brandOpen: ({ id }, { host }) => host.change((draft) => ({ canvas: draft.style(id).document, systemFonts: [] })),
  brandEdit: notYet,
  brandAddAsset: notYet,
  brandReveal: ({ id }, { host }) => host.log.add('brandReveal', id),
  brandDuplicate: ({ id }, { host }) =>
    host.change(async (draft) => void (await copyOfStyle(host.store, draft, draft.style(id)))),
  brandDelete: ({ id }, { host }) =>
    host.change((draft) => {
      refusePackStyle(draft.style(id))
      draft.removeStyle(id)
      forgetStyle(draft, id)
    }),
  styleFolderRemove: ({ id, path }, { host }) =>
    host.change((draft) => {
      changeDesign(draft, id, (design) => ({
        ...design,
        attachedFolders: design.attachedFolders.filter((folder) => folder !== path),
      }))
    }),
  styleFont: notYet,
  styleFonts: () => ({ fonts: [], nextPage: null }),
  styleFontAdd: notYet,
}

export function refusePackStyle({ pack }: StoredStyle): void {
  if (pack) throw new Refusal('This style comes from a pack. Duplicate it to edit it.')
}

/** Whatever applied the style goes on without it; its own tab goes, and a conversation that had nothing else. */
export function forgetStyle(draft: Draft, styleId: string): void {
  for (const design of draft.allDesigns()) {
    if (!design.tabs.some((tab) => tab.styleId === styleId || tab.designBrandId === styleId)) continue
    const rest = withoutStyle(design, styleId)
    if (rest) changeDesign(draft, design.id, () => rest)
    else {
      draft.removeDesign(design.id)
      if (draft.settings.activeId === design.id) draft.changeSettings({ activeId: undefined })
    }
  }
}

function withoutStyle(design: StoredDesign, styleId: string): StoredDesign | undefined {
  const own = design.tabs.find((tab) => tab.styleId === styleId)
  const neighbour = own && (neighbourOf(design, own.id) ?? openTabs(design).find(({ id }) => id !== own.id))
  if (own && !neighbour) return undefined
  const left = own && neighbour && design.selectedTabId === own.id ? selecting(neighbour.id)(design) : design
  return {
    ...left,
    workingTabId: own && left.workingTabId === own.id ? left.selectedTabId : left.workingTabId,
    tabs: left.tabs
      .filter((tab) => tab !== own)
      .map((tab) => (tab.designBrandId === styleId ? { ...tab, designBrandId: undefined } : tab)),
  }
}
