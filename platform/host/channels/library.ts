/*
 * Lists the designs on the library screen and opens or deletes one by its uri. A file is either
 * held by tabs of conversations or lies loose in the library's own list, and each request has to
 * tell the two apart. A loose file is first given a conversation of its own, both for opening and
 * for deleting, so that the later steps deal with conversations only. Writes go through
 * `host.change`, and what is shown is read from the store's records.
 */
import type { DesignSummary, LibraryDesign } from 'renderer/bridge'
import { designNow } from '../agent/steps/designNow'
import { designFrom, requireScene } from '../life/copies'
import { deleteDesign, deleteDocument } from '../life/deletions'
import { dataAddress } from '../server/files/dataAddress'
import { tabThumbnail } from '../snapshot/addresses'
import { openTabs, summaryOf } from '../snapshot/designViews'
import { changeDesign, selecting } from '../store/changes'
import { type Draft, found } from '../store/Draft'
import type { LibraryFile, Records, StoredDesign, StoredTab } from '../store/records'
import type { Store } from '../store/Store'
import { openDesign } from './designs'
import type { ChannelContext, Handlers } from './Handlers'

type LibraryChannels = 'libraryDesigns' | 'openLibraryDesign' | 'libraryDesignReveal' | 'libraryDesignDelete'

export const libraryChannels: Handlers<LibraryChannels> = {
  libraryDesigns: async (_, { host }) => {
    // Reading inside a change puts the list behind changes that are already waiting.
    const { library, designs } = await host.change(() => host.store.records)
    const loose = library.files.map(
      async ({ uri, title, thumbnail, savedAt, unsaved }): Promise<LibraryDesign> => ({
        uri,
        title,
        // One lost picture must not keep the others from being seen.
        thumbnail: thumbnail && (await addressOrNothing(host.store.filePath(shelfOf(uri), thumbnail.file))),
        savedAt,
        unsaved,
        chats: 0,
      }),
    )
    return [...openedFiles([...designs.values()]), ...(await Promise.all(loose))]
  },

  // Answers with a conversation in both cases: one that has the file already, or one made for it
  // here.
  openLibraryDesign: async ({ uri }, context) => {
    const { host } = context
    const id = await host.change((draft) => {
      // Looked for first, as a file that a conversation holds is no longer in the loose list.
      const open = conversationOf(draft, uri)
      if (open) return open.id
      const file = found(looseFile(draft, uri), 'file')
      requireScene(host.store, shelfOf(uri), file)
      return takeFile(host, draft, file)
    })
    // The id has to be in the stored records by now, so this comes after the change and not within
    // it.
    await openDesign(context, id)
    return summaryOf(found(host.store.records.designs.get(id), 'design')) satisfies DesignSummary
  },

  libraryDesignReveal: ({ uri }, { host }) => {
    requireFile(host.store.records, uri)
    host.log.add('libraryDesignReveal', uri)
  },

  libraryDesignDelete: ({ uri, title }, { host }) =>
    host.change(async (draft) => {
      // A file without a conversation lies in the trash with one of its own.
      const loose = looseFile(draft, uri)
      if (loose) return deleteDesign(host, draft, await takeFile(host, draft, loose))
      // `planLeft` runs before `withoutFile` drops the scene, since the plan is worked out from
      // the tab as it still is.
      await deleteDocument(host, draft, uri, title, (id, tab) => withoutFile(tab, planLeft(host.store, id, tab)))
    }),
}

const addressOrNothing = (path: string) => dataAddress(path).catch(() => undefined)

/** Files without a conversation have a folder each. */
const shelfOf = (uri: string) => ({ saved: uri.replace(/^design:/, '') })

/** A file that conversations have open is told by the tab that shows its newest scene. */
function openedFiles(designs: readonly StoredDesign[]): LibraryDesign[] {
  // Keyed by uri. With tabs of one file updated at 100 in one conversation and at 90 in another,
  // the first tab stays and `chats` ends as 2. Two tabs in the same conversation count once,
  // because the set holds conversation ids. On a tie the later tab wins.
  const files = new Map<string, { tab: StoredTab; design: StoredDesign; chats: Set<string> }>()
  for (const design of designs)
    for (const tab of design.tabs) {
      // A tab without a uri holds no file, for example one that `withoutFile` has emptied.
      if (!tab.designUri) continue
      const known = files.get(tab.designUri)
      const chats = (known?.chats ?? new Set()).add(design.id)
      files.set(
        tab.designUri,
        known && known.tab.updatedAt > tab.updatedAt ? { ...known, chats } : { tab, design, chats },
      )
    }
  return [...files].map(([uri, { tab, design, chats }]) => ({
    uri,
    title: tab.documentName ?? tab.name ?? design.title,
    thumbnail: tab.thumbnail && tabThumbnail(design.id, tab.id, tab.thumbnail.revision),
    savedAt: tab.updatedAt,
    unsaved: false,
    chats: chats.size,
  }))
}

/**
 * Finds the conversation that holds the file and selects its tab there. An open tab goes before a
 * closed one with the same file. Without a conversation the draft stays as it is and the answer is
 * undefined.
 */
function conversationOf(draft: Draft, uri: string): StoredDesign | undefined {
  const design = draft.allDesigns().find(({ tabs }) => tabs.some(({ designUri }) => designUri === uri))
  const tab =
    design &&
    (openTabs(design).find(({ designUri }) => designUri === uri) ??
      design.tabs.find(({ designUri }) => designUri === uri))
  return design && tab && changeDesign(draft, design.id, selecting(tab.id))
}

/** Gives a file without a conversation one of its own. */
async function takeFile(host: ChannelContext['host'], draft: Draft, file: LibraryFile): Promise<string> {
  // The conversation's document keeps neither the uri under its old name nor the two fields that
  // matter to the list alone.
  const { uri: designUri, title, savedAt: _savedAt, unsaved: _unsaved, ...document } = file
  // The copy is awaited before the draft is touched, so a failure there leaves the file in the
  // list.
  const design = draft.putDesign(await designFrom(host, shelfOf(file.uri), title, { ...document, designUri }))
  // Compares by identity: `file` must be the very object from this draft's list, or it would be
  // listed twice.
  draft.library = { ...draft.library, files: draft.library.files.filter((each) => each !== file) }
  return design.id
}

const looseFile = ({ library }: Pick<Records, 'library'>, uri: string): LibraryFile | undefined =>
  library.files.find((file) => file.uri === uri)

/**
 * A uri that some tab holds is enough; otherwise the file must be in the loose list.
 */
function requireFile(records: Records, uri: string): void {
  const isOpen = [...records.designs.values()].some(({ tabs }) => tabs.some(({ designUri }) => designUri === uri))
  if (!isOpen) found(looseFile(records, uri), 'file')
}

/** What the agent would make the design from again, with the words and colours that it had in the end. */
function planLeft(store: Store, designId: string, tab: StoredTab): StoredTab['plan'] {
  try {
    // If `designNow` gives nothing, the plan is undefined. The stored plan is used only when it
    // throws.
    return designNow(store, designId, tab)?.plan
  } catch {
    // The scene can't be read any more.
    return tab.plan
  }
}

/**
 * The tab itself stays in its conversation, without its file and what was drawn from it. The
 * revision goes up by one, say from 4 to 5, to tell this state from the one before.
 */
const withoutFile = (tab: StoredTab, plan: StoredTab['plan']): StoredTab => ({
  ...tab,
  plan,
  designUri: undefined,
  scene: undefined,
  thumbnail: undefined,
  scenePlan: undefined,
  beforeAgent: undefined,
  designTrashedAt: Date.now(),
  revision: tab.revision + 1,
  updatedAt: Date.now(),
})
