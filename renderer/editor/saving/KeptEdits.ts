import { messageOf } from 'basics/words'
import { type DBSchema, type IDBPDatabase, type IDBPObjectStore, openDB } from 'idb'
import { type Design, invoke, newerVersionMessage, type PayloadOf, type Snapshot } from 'renderer/bridge'
import { agentChanged, type EditorSession, hasScene, sessionKey } from '../sessions/EditorSession'
import type { EditorSessions } from '../sessions/EditorSessions'
import { savePayload, withSaveTimeout } from './saveSteps'

/** Milliseconds of work that a crash may cost. */
const pace = 3000

interface KeptEdit {
  /** Whose edits these are. */
  readonly window: string
  /** Whose design this is. */
  readonly dataFolder?: string | null
  readonly save: PayloadOf<'save'>
  /** What it was, for when its tab is gone. */
  readonly like?: PayloadOf<'tabDesignWithStyle'>['like']
}

type DesignWithTabs = Pick<Design, 'id' | 'tabs'>

/** What a new window learns of its host first. */
type Known = Pick<Snapshot, 'dataFolder'> & { readonly documents: readonly DesignWithTabs[] }

interface Shelf extends DBSchema {
  edits: { key: string; value: KeptEdit | null }
}

type Edits = IDBPObjectStore<Shelf, ['edits'], 'edits', 'readwrite'>

/**
 * Edits that nobody has saved yet, kept by the browser as long as they are at risk: a window that crashes can't store them any
 * more, and the next one does.
 */
export class KeptEdits {
  private readonly window = crypto.randomUUID()
  private readonly due = new Set<EditorSession>()
  /** What lies on the shelf, with the stored design that it was made of. */
  private readonly kept = new Map<EditorSession, Design>()
  private shelf: Promise<IDBPDatabase<Shelf>> | undefined
  private dataFolder: Snapshot['dataFolder']

  constructor(
    private readonly sessions: EditorSessions,
    /** For windows whose browser keeps nothing for longer. */
    private readonly save: (session: EditorSession) => void,
  ) {}

  /** The person has edited something. */
  readonly edited = (session: EditorSession): void => {
    if (this.due.has(session)) return
    this.due.add(session)
    setTimeout(() => {
      this.due.delete(session)
      // A browser that keeps nothing takes only the precaution away.
      if (session.saving) this.edited(session)
      else if (this.dataFolder === null) this.save(session)
      else this.keep(session).catch((error) => console.warn('[brisel] unsaved edits are not kept', error))
    }, pace)
  }

  /** To be called as the page is left. There is no time any more but for what follows at once, and a scene is written down so. */
  readonly keepNow = (): void => {
    for (const session of this.sessions.entries.values()) this.keep(session).catch(() => {})
  }

  /** What is stored by now, or given up, is at risk no more. */
  readonly clear = (): void => {
    for (const [session, source] of this.kept) {
      if (this.isAtRisk(session, source)) continue
      this.kept.delete(session)
      this.change((edits) => edits.delete(this.keyOf(session))).catch(() => {})
    }
  }

  /** Stores what windows that are gone have left behind. What can't be stored now waits for the next one, and keeps nothing else back. */
  readonly recover = async ({ dataFolder, documents }: Known): Promise<void> => {
    this.dataFolder = dataFolder
    // A browser that keeps nothing has nothing to give back.
    const shelf = await this.open().catch(() => undefined)
    if (!shelf) return
    let failure: unknown
    for (const key of await shelf.getAllKeys('edits'))
      await this.takeOver(shelf, key, documents).catch((error) => {
        failure ??= error
      })
    if (failure) throw failure
  }

  private async takeOver(shelf: IDBPDatabase<Shelf>, key: string, designs: readonly DesignWithTabs[]) {
    const edit = await shelf.get('edits', key)
    if (!edit || edit.window === this.window) return
    if (edit.dataFolder !== undefined && edit.dataFolder !== this.dataFolder) return
    await navigator.locks.request(lockOf(edit.window), { ifAvailable: true }, async (lock) => {
      // Another new window may have been quicker.
      const left = lock && (await shelf.get('edits', key))
      if (!left) return
      const design = designs.find(({ id }) => id === left.save.id)
      // It may come back from the trash, which has only what was stored of it.
      if (!design) return
      await storeLeft(left, design)
      await shelf.delete('edits', key)
    })
  }

  private async keep(session: EditorSession): Promise<void> {
    const { handle, source, latest } = session
    if (!handle || !session.ready || !this.isAtRisk(session, source)) return
    const envelope = await withSaveTimeout(() => handle.copy())
    if (!this.isAtRisk(session, source)) return
    this.kept.set(session, source)
    const { window, dataFolder } = this
    // What came meanwhile isn't in these edits, so they must not take its place. Where nothing is left, they are all there is.
    const start = agentChanged(session) && hasScene(latest) ? { ...latest, revision: source.revision } : latest
    const { designBrandId, designType, jobId } = latest
    const like = { designBrandId, designType, jobId }
    const edit = { window, dataFolder, save: savePayload(envelope, start, latest), like }
    await this.change((edits) => edits.put(edit, this.keyOf(session)))
    this.clear()
  }

  /** The browser finishes what is committed, also for a page that is gone. */
  private async change(act: (edits: Edits) => unknown): Promise<void> {
    const shelf = await this.open()
    const change = shelf.transaction('edits', 'readwrite')
    act(change.store)
    change.commit()
    await change.done
  }

  private isAtRisk(session: EditorSession, source: Design): boolean {
    return session.dirty && session.source === source && this.sessions.get(session.latest) === session
  }

  private keyOf({ latest }: EditorSession): string {
    return `${this.window}/${sessionKey(latest)}`
  }

  private open(): Promise<IDBPDatabase<Shelf>> {
    this.shelf ??= openShelf(this.window)
    return this.shelf
  }
}

/** A version that came after them, from the agent or another window, stays as well. */
async function storeLeft({ save, like }: KeptEdit, { id, tabs }: DesignWithTabs): Promise<unknown> {
  const { tabId } = save
  const storeIn = (tabId: string | null | undefined, change?: Partial<typeof save>) =>
    invoke('save', { ...save, ...change, tabId: tabId ?? '', keepMine: true })
  const others = tabs?.every((tab) => tab.id !== tabId) ? tabs : []
  const neighbour = others.find(({ kind }) => kind === 'design') ?? others[0]
  // Their tab was deleted in another window, which had only what was stored of it.
  if (neighbour) return storeIn((await invoke('tabDesignWithStyle', { id, tabId: neighbour.id, like })).selectedTabId)
  try {
    return await invoke('save', save)
  } catch (error) {
    if (messageOf(error) !== newerVersionMessage) throw error
    const { scene, revision } = await invoke('tabOpen', { id, tabId })
    if (!scene) return storeIn(tabId, { revision })
    return storeIn((await invoke('tabDuplicate', { id, tabId })).selectedTabId, { documentName: undefined })
  }
}

async function openShelf(window: string): Promise<IDBPDatabase<Shelf>> {
  // Held until this window is gone, in whatever way it goes.
  await new Promise<void>((hold) => {
    navigator.locks.request(lockOf(window), () => new Promise(() => hold()))
  })
  const shelf = await openDB<Shelf>('brisel.keptEdits', 1, {
    upgrade: (shelf) => void shelf.createObjectStore('edits'),
  })
  // The first write after a browser's start takes longer than it waits for a page that is left: it mustn't be the person's.
  const first = shelf.transaction('edits', 'readwrite')
  first.store.put(null, window)
  first.store.delete(window)
  await first.done
  return shelf
}

const lockOf = (window: string) => `brisel.keptEdits/${window}`
