/*
 * Opens, creates, renames, pins, copies and deletes designs for a window. The handlers work on a
 * draft inside `host.change`; those that show a design also call `lookAt`, which ties the asking
 * window to it, and answer with `host.view`. A design with a single style tab is tied to that
 * style, so opening the style reuses it and renaming the design renames the style. `openDesign`
 * and `required` are exported for other channels.
 */
import { copyOfDesign } from '../life/copies'
import { deleteDesign } from '../life/deletions'
import { Refusal } from '../Refusal'
import { changeDesign, newDesign, newStyleTab, newTab, refuseWhileWorking, selecting, withTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import { emptyStyle } from './emptyStyle'
import type { ChannelContext, Handlers } from './Handlers'

type DesignChannels =
  | 'takeOpenedDesigns'
  | 'open'
  | 'styleOpen'
  | 'leaveChat'
  | 'create'
  | 'renameDesign'
  | 'pinDesign'
  | 'duplicateDesign'
  | 'deleteDesign'

export const designChannels: Handlers<DesignChannels> = {
  takeOpenedDesigns: (_, { host }) =>
    host.change((draft) => {
      draft.mayStayUnwritten = true
      // The ids are read before the list is emptied, so each is handed out once. Ids whose design
      // no longer exists simply drop out.
      const ids = draft.settings.openedDesigns
      if (ids.length > 0) draft.changeSettings({ openedDesigns: [] })
      return ids.flatMap((id) => draft.findDesign(id) ?? []).map((design) => host.view(design))
    }),

  open: ({ id }, context) => openDesign(context, id),

  styleOpen: ({ id }, { host }) =>
    host.change((draft) => {
      const style = draft.style(id)
      // A style tab among several does not count: the design found must be about this style alone.
      const existing = draft.allDesigns().find(({ tabs }) => tabs.length === 1 && tabs[0]?.styleId === id)
      // A design made just now has to be written, while looking at an existing one need not be.
      draft.mayStayUnwritten = !!existing
      const design = existing ?? draft.putDesign(newDesign(style.name, newStyleTab(style)))
      draft.lookAt(design.id)
      return host.view(changeDesign(draft, design.id, selecting(design.selectedTabId)))
    }),

  leaveChat: (_, { host }) =>
    host.change((draft) => {
      draft.mayStayUnwritten = true
      draft.lookAt(null)
    }),

  create: ({ title, kind, designBrandId, designMode }, { host }) =>
    host.change((draft) => {
      const name = required(title, 'Give the design a name.')
      // A new style is stored first, under the design's name, so that the tab has something to
      // point to. Otherwise a given brand is looked up in the draft instead of being taken on
      // trust.
      const tab =
        kind === 'brand'
          ? newStyleTab(draft.putStyle(emptyStyle(name)))
          : newTab({ kind: 'design', designBrandId: designBrandId && draft.style(designBrandId).id })
      const design = draft.putDesign(newDesign(name, tab, { designMode: designMode ?? 'auto' }))
      draft.lookAt(design.id)
      return host.view(design)
    }),

  renameDesign: ({ id, title }, { host }) =>
    host.change((draft) => {
      const name = required(title, 'Give the design a name.')
      // Has to look at the design's own tabs, so it runs in the same change, and design and style
      // cannot end up with different names.
      renameOwnStyle(draft, id, name)
      return host.view(
        changeDesign(draft, id, (design) =>
          design.title === name ? design : { ...design, title: name, isNamed: true },
        ),
      )
    }),

  pinDesign: ({ id, pinned }, { host }) =>
    host.change((draft) => {
      // Returning the same object signals that nothing has changed.
      changeDesign(draft, id, (design) => (design.pinned === pinned ? design : { ...design, pinned }))
    }),

  duplicateDesign: ({ id }, { host }) =>
    host.change(async (draft) => {
      const design = draft.design(id)
      // Comes before the copying, which waits for files, so that no copy is begun of a design in
      // the middle of a turn.
      refuseWhileWorking(design)
      draft.putDesign(await copyOfDesign(host, design))
    }),

  deleteDesign: ({ id }, { host }) => host.change((draft) => deleteDesign(host, draft, id)),
}

/** The conversation in which a style is made is the only place that gives it its name. */
function renameOwnStyle(draft: Draft, id: string, name: string): void {
  const [tab, ...others] = draft.design(id).tabs
  // With more than one tab the title belongs to the design as a whole and says nothing about the
  // style.
  if (!tab?.styleId || others.length > 0) return
  const style = draft.findStyle(tab.styleId)
  // Styles from a pack keep their name.
  if (!style || style.pack || style.name === name) return
  // The time must grow even if the clock was set back: stored 1000 and now 900 gives 1001.
  draft.putStyle({ ...style, name, updatedAt: Math.max(Date.now(), style.updatedAt + 1) })
  changeDesign(draft, id, (design) => withTab(design, tab.id, { documentName: name }))
}

export function openDesign({ host }: Pick<ChannelContext, 'host'>, id: string) {
  return host.change((draft) => {
    draft.mayStayUnwritten = true
    const design = changeDesign(draft, id, selecting(draft.design(id).selectedTabId))
    draft.lookAt(id)
    return host.view(design)
  })
}

/**
 * Returns the text without the space around it, ' Poster ' as 'Poster'. Text of nothing but space
 * is refused with the caller's sentence.
 */
export function required(text: string, otherwise: string): string {
  const trimmed = text.trim()
  if (!trimmed) throw new Refusal(otherwise)
  return trimmed
}
