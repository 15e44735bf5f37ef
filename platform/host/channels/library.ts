import { randomUUID } from 'node:crypto'
import type { DesignSummary, LibraryDesign } from 'renderer/bridge'
import { designNow } from '../agent/steps/designNow'
import { dataAddress } from '../server/files/dataAddress'
import { tabThumbnail } from '../snapshot/addresses'
import { openTabs, summaryOf } from '../snapshot/designViews'
import { changeDesign, newDesign, newTab, selecting } from '../store/changes'
import { type Draft, found } from '../store/Draft'
import type { Records, StoredDesign, StoredTab } from '../store/records'
import type { Store } from '../store/Store'
import { openDesign } from './designs'
import type { ChannelContext, Handlers } from './Handlers'

type LibraryChannels = 'libraryDesigns' | 'openLibraryDesign' | 'libraryDesignReveal' | 'libraryDesignDelete'

export const libraryChannels: Handlers<LibraryChannels> = {
  libraryDesigns: async (_, { host }) => {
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

  openLibraryDesign: async ({ uri }, context) => {
    const id = await context.host.change((draft) => conversationOf(draft, uri)?.id ?? takeFile(context, draft, uri))
    await openDesign(context, id)
    return summaryOf(found(context.host.store.records.designs.get(id), 'design')) satisfies DesignSummary
  },

  libraryDesignReveal: ({ uri }, { host }) => {
    requireFile(host.store.records, uri)
    host.log.add('libraryDesignReveal', uri)
  },

  libraryDesignDelete: ({ uri, title }, { host }) =>
    host.change(async (draft) => {
      if (draft.library.files.some((file) => file.uri === uri)) {
        draft.trashShelf(shelfOf(uri), title)
        draft.library = { ...draft.library, files: draft.library.files.filter((file) => file.uri !== uri) }
        return
      }
      const holders = draft.allDesigns().filter(({ tabs }) => tabs.some(({ designUri }) => designUri === uri))
      const first = found(holders[0], 'file')
      const scene = first.tabs.find(({ designUri }) => designUri === uri)?.scene
      if (scene) await host.store.trashFile({ design: first.id }, scene, title)
      for (const { id } of holders)
        changeDesign(draft, id, (design) => ({
          ...design,
          tabs: design.tabs.map((tab) =>
            tab.designUri === uri ? withoutFile(tab, planLeft(host.store, id, tab)) : tab,
          ),
        }))
    }),
}

const addressOrNothing = (path: string) => dataAddress(path).catch(() => undefined)

/** Files without a conversation have a folder each. */
const shelfOf = (uri: string) => ({ saved: uri.replace(/^design:/, '') })

/** A file that conversations have open is told by the tab that shows its newest scene. */
function openedFiles(designs: readonly StoredDesign[]): LibraryDesign[] {
  const files = new Map<string, { tab: StoredTab; design: StoredDesign; chats: Set<string> }>()
  for (const design of designs)
    for (const tab of design.tabs) {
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

function conversationOf(draft: Draft, uri: string): StoredDesign | undefined {
  const design = draft.allDesigns().find(({ tabs }) => tabs.some(({ designUri }) => designUri === uri))
  const tab =
    design &&
    (openTabs(design).find(({ designUri }) => designUri === uri) ??
      design.tabs.find(({ designUri }) => designUri === uri))
  return design && tab && changeDesign(draft, design.id, selecting(tab.id))
}

/** Gives a file without a conversation one of its own. */
async function takeFile({ host }: ChannelContext, draft: Draft, uri: string): Promise<string> {
  const file = found(
    draft.library.files.find((each) => each.uri === uri),
    'file',
  )
  const { uri: designUri, title, savedAt: _savedAt, unsaved: _unsaved, ...document } = file
  const design = newDesign(title, newTab({ kind: 'design', ...document, documentName: title, designUri }), {
    id: randomUUID(),
  })
  await host.store.copyFiles(shelfOf(uri), { design: design.id }, file.scene)
  draft.putDesign(design)
  draft.library = { ...draft.library, files: draft.library.files.filter((each) => each !== file) }
  return design.id
}

function requireFile({ library, designs }: Records, uri: string): void {
  const isOpen = [...designs.values()].some(({ tabs }) => tabs.some(({ designUri }) => designUri === uri))
  if (!isOpen)
    found(
      library.files.find((file) => file.uri === uri),
      'file',
    )
}

/** What the agent would make the design from again, with the words and colours that it had in the end. */
function planLeft(store: Store, designId: string, tab: StoredTab): StoredTab['plan'] {
  try {
    return designNow(store, designId, tab)?.plan
  } catch {
    // The scene can't be read any more.
    return tab.plan
  }
}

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
