/*
 * Fills an empty draft with styles, designs, loose files and a pack, all dated back from now.
 * Styles go in first, because the designs look them up in the draft while their conversations are
 * played. Files are kept in the store along the way, while records reach the draft through
 * `putStyle`, `putDesign` and `library`. `addStyle` also serves the import of an earlier
 * workspace.
 */
import { itemAt } from 'basics/lists'
import { styleSummaryOf } from '../snapshot/styleSummary'
import { newStyleTab } from '../store/changes'
import type { Draft } from '../store/Draft'
import type { StoredDesign, StoredStyle } from '../store/records'
import type { Store } from '../store/Store'
import { sampleAttachments } from './attachments'
import { sampleChats, styleIds } from './chats'
import { daysAgo, playedDesign } from './playedDesign'
import { looseFiles, samplePack } from './savedFiles'
import { styleConversation } from './styleConversation'
import { colorCard } from './styles/drawings'
import { keepStyleFiles } from './styles/keepStyleFiles'
import { type SampleStyle, sampleStyles } from './styles/sampleStyles'

/** What a new person's studio would hold after some weeks, made by the host itself. */
export async function addSampleContent(store: Store, draft: Draft, inbox: string): Promise<void> {
  const styles = sampleStyles()
  // The first style is 3 days old, the second 7, the third 11. This has to be awaited before any
  // chat is played, since `draft.style` and `draft.findStyle` read what it puts.
  await Promise.all(styles.map((style, index) => addStyle(store, draft, style, 3 + index * 4)))
  const designs = await Promise.all(
    sampleChats.map(async (chat) => {
      // Kept under the chat's id, which is also the id of the design to come, so the files are on
      // its shelf before the design exists.
      const attachments = chat.hasAttachments ? await sampleAttachments(store, chat.id, inbox) : []
      const design = await playedDesign(store, draft, { ...chat, attachments })
      // Compared by identity, so the style tab goes to whichever chat stands first in the list.
      // That chat should be one that applies this same style.
      return chat === sampleChats[0] ? withStyleTab(store, design, draft.style(styleIds.tidewater)) : design
    }),
  )
  const all = [...designs, daysAgo(styleConversation(draft.style(styleIds.tidewater)), 5)]
  // The oldest is put first, whatever order the chats are listed in. Sorting in place is fine
  // here, as `all` is a new array.
  for (const design of all.sort((a, b) => a.createdAt - b.createdAt)) draft.putDesign(design)
  const [files, pack] = await Promise.all([looseFiles(store), samplePack(store)])
  draft.library = { files, packs: [pack] }
}

export async function addStyle(store: Store, draft: Draft, style: SampleStyle, days: number): Promise<void> {
  const { id, name, pack, document } = style
  await keepStyleFiles(store, id, style)
  const now = Date.now()
  draft.putStyle(daysAgo({ id, name, pack, createdAt: now, updatedAt: now, document }, days))
}

/** The style that a design applies, opened beside it. */
async function withStyleTab(store: Store, design: StoredDesign, style: StoredStyle): Promise<StoredDesign> {
  const first = itemAt(design.tabs, 0)
  const colors = styleSummaryOf(style).swatches?.slice(0, 4) ?? []
  // The design's first tab has the design's id with a last character of `f`, so this one ends in
  // `e`: design `…0010` has tabs `…001f` and `…001e`.
  const tab = newStyleTab(style, {
    id: `${design.id.slice(0, -1)}e`,
    from: { tabId: first.id, name: first.documentName ?? '' },
    updatedAt: first.updatedAt,
    thumbnail: { file: await store.keepFile({ design: design.id }, colorCard(colors), 'svg'), revision: 0 },
  })
  return { ...design, tabs: [...design.tabs, tab] }
}
