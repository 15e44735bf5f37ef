import { createHash } from 'node:crypto'
import { createReadStream, existsSync, readFileSync } from 'node:fs'
import { mkdir, readdir, rm } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { Refusal, systemCode } from '../Refusal'
import { Draft } from './Draft'
import { copyDurably, isDraft, writeDurably } from './durableFiles'
import { lostFileMessage } from './lostFileMessage'
import { type RecordChange, RecordFiles } from './RecordFiles'
import { readRecords } from './readRecords'
import type { Records, StoredDesign, StoredLibrary, StoredSettings, StoredStyle } from './records'

/** A set of files with a folder of its own: those of a design, a style, a saved file without a conversation, or a pack. */
export type Shelf =
  { readonly design: string } | { readonly style: string } | { readonly saved: string } | { readonly pack: string }

/**
 * Everything that the person made, as plain JSON files in one folder and in memory. Changes run one at a time; each is safe on
 * the disk before anybody hears of it, so a killed host loses nothing that was answered.
 */
export class Store {
  private settings: StoredSettings
  private library: StoredLibrary
  private readonly designs: Map<string, StoredDesign>
  private readonly styles: Map<string, StoredStyle>
  private readonly files = new RecordFiles()
  private last: Promise<unknown> = Promise.resolve()
  /** Files that were kept since the last clean-up: a record may be about to name them. */
  keptLately = new Set<string>()
  private readonly scenes = new Map<string, string>()

  private constructor(
    readonly folder: string,
    records: Records,
    /** What could not be read to its end, as the person calls it. */
    readonly damaged: readonly string[],
  ) {
    this.settings = records.settings
    this.library = records.library
    this.designs = new Map(records.designs)
    this.styles = new Map(records.styles)
  }

  /** Reads the folder. What can't be read is set aside with a message, and everything else loads. */
  static async open(folder: string, initial: Pick<Records, 'settings' | 'library'>): Promise<Store> {
    await Promise.all(
      ['designs', 'styles', 'library', 'packs'].map((name) => mkdir(join(folder, name), { recursive: true })),
    )
    const { damaged, ...records } = await readRecords(folder, initial)
    return new Store(folder, records, damaged)
  }

  get records(): Records {
    return { settings: this.settings, library: this.library, designs: this.designs, styles: this.styles }
  }

  /**
   * Runs one change after all earlier ones, writes what it leaves and then lets `afterwards` tell others, before the next change
   * begins. A change that throws, or can't be written, leaves everything as it was, unless it may stay unwritten.
   */
  change<Answer>(
    edit: (draft: Draft) => Answer | Promise<Answer>,
    afterwards?: () => Promise<void> | void,
  ): Promise<Answer> {
    const run = async () => {
      const draft = new Draft(this.records)
      const answer = await edit(draft)
      const isNews = await this.write(draft).catch((error: unknown) => {
        if (!draft.mayStayUnwritten) throw error
        console.error('A change could not be written:', error)
        this.take(draft)
        return true
      })
      if (isNews) await afterwards?.()
      return answer
    }
    const result = this.last.then(run, run)
    this.last = result.catch(() => undefined)
    return result
  }

  /** Waits until the changes that have begun are done. */
  async settle(): Promise<void> {
    await this.last
  }

  shelfFolder(shelf: Shelf): string {
    const [[kind, id]] = Object.entries(shelf) as [[keyof typeof shelfFolders, string]]
    return join(this.folder, shelfFolders[kind], id)
  }

  /** Keeps a file under the name of its content, and gives that name. */
  async keepFile(shelf: Shelf, content: string | Uint8Array, extension: string): Promise<string> {
    const name = `${createHash('sha256').update(content).digest('hex')}.${extension}`
    const path = this.filePath(shelf, name)
    this.keptLately.add(path)
    if (!existsSync(path)) await writeDurably(path, content)
    return name
  }

  /** Keeps a copy of a file of any size under the name of its content. `place` may know a way that takes no room. */
  async adoptFile(shelf: Shelf, source: string, extension: string, place = copyDurably): Promise<string> {
    const hash = createHash('sha256')
    for await (const piece of createReadStream(source)) hash.update(piece)
    const name = `${hash.digest('hex')}.${extension}`
    const path = this.filePath(shelf, name)
    this.keptLately.add(path)
    if (!existsSync(path)) await place(source, path)
    return name
  }

  /** Keeps what was handed over: a file by its path, or its content. */
  keepHanded(shelf: Shelf, content: string | Uint8Array, extension: string): Promise<string> {
    return typeof content === 'string'
      ? this.adoptFile(shelf, content, extension)
      : this.keepFile(shelf, content, extension)
  }

  /** Records that came as a file may name anything, but nothing outside their own folder. */
  filePath(shelf: Shelf, name: string): string {
    return join(this.filesFolder(shelf), basename(name))
  }

  readFile(shelf: Shelf, name: string): Buffer {
    return readKept(this.filePath(shelf, name))
  }

  /** Keeps a larger result under a name of its own and gives its path. */
  async keepExport(shelf: Shelf, content: string | Uint8Array, name: string): Promise<string> {
    const hash = createHash('sha256').update(content).digest('hex')
    const path = `${hash.slice(0, 2)}/${hash.slice(2, 12)}/${name}`
    this.keptLately.add(this.exportPath(shelf, path))
    await writeDurably(this.exportPath(shelf, path), content)
    return path
  }

  /** Where such a result lies. */
  exportPath(shelf: Shelf, path: string): string {
    return join(this.shelfFolder(shelf), 'exports', ...path.split('/'))
  }

  filesFolder(shelf: Shelf): string {
    return join(this.shelfFolder(shelf), 'assets')
  }

  /** A scene's text, byte for byte. */
  sceneText(shelf: Shelf, name: string): string {
    const path = this.filePath(shelf, name)
    const kept = this.scenes.get(path)
    if (kept !== undefined) return kept
    const text = readKept(path).toString('utf8')
    // A broken disk or a copy that broke off leaves such files.
    if (!text) throw new Refusal(lostFileMessage)
    this.scenes.set(path, text)
    const [oldest = path] = this.scenes.keys()
    if (this.scenes.size > keptScenes) this.scenes.delete(oldest)
    return text
  }

  private async write(draft: Draft): Promise<boolean> {
    const changed = [
      ...changedRecords(this.designs, draft.designs, (id) => join(this.folder, 'designs', id, 'design.json')),
      ...changedRecords(this.styles, draft.styles, (id) => join(this.folder, 'styles', id, 'style.json')),
    ]
    const files = changed.filter(({ after }) => after)
    // A host may be killed between two files: what moves from the library to a design is rather in both than in neither, and a
    // folder counts as begun once everything else is there.
    for (const name of ['library', 'settings'] as const)
      if (draft[name] !== this[name])
        files.push({ path: join(this.folder, `${name}.json`), before: this[name], after: draft[name] })
    const gone = changed.flatMap(({ path, after }) => (after ? [] : [dirname(path)]))
    if (files.length === 0 && gone.length === 0) return false

    await this.files.write(files, gone)
    this.take(draft)
    return true
  }

  private take({ settings, library, designs, styles }: Draft): void {
    this.settings = settings
    this.library = library
    replace(this.designs, designs)
    replace(this.styles, styles)
  }
}

const shelfFolders = { design: 'designs', style: 'styles', saved: 'library', pack: 'packs' } as const
const keptScenes = 12

const changedRecords = <Kind>(
  stored: ReadonlyMap<string, Kind>,
  changed: ReadonlyMap<string, Kind | undefined>,
  pathOf: (id: string) => string,
): readonly RecordChange[] =>
  [...changed].flatMap(([id, after]) => {
    const before = stored.get(id)
    return after === before ? [] : { path: pathOf(id), before, after }
  })

function replace<Kind>(stored: Map<string, Kind>, changed: ReadonlyMap<string, Kind | undefined>): void {
  for (const [id, record] of changed) {
    if (record === undefined) stored.delete(id)
    else stored.set(id, record)
  }
}

/**
 * Drafts of a killed host stand beside the files that they were meant for. The person may have given a folder with other things
 * in it: those are neither read nor touched.
 */
export async function removeDrafts(folder: string): Promise<void> {
  const removeFrom = async (place: string, recursive: boolean) => {
    const names = await readdir(place, { recursive }).catch(() => [])
    await Promise.all(names.filter(isDraft).map((name) => rm(join(place, name), { force: true, recursive: true })))
  }
  const own = [...Object.values(shelfFolders), 'exports', 'trash']
  await Promise.all([removeFrom(folder, false), ...own.map((name) => removeFrom(join(folder, name), true))])
}

/** The data folder lies open: somebody may have tidied it up. */
function readKept(path: string): Buffer {
  try {
    return readFileSync(path)
  } catch (error) {
    throw systemCode(error) === 'ENOENT' ? new Refusal(lostFileMessage, { cause: error }) : error
  }
}
