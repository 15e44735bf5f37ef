import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { parsedJson } from 'basics/records'
import { differenceOf, withDifference } from '../line/difference'
import { systemCode } from '../Refusal'
import { appendDurably, type DraftFile, draftFile, removeFolder } from './durableFiles'
import { readableStart } from './readableStart'

/** One record of a change, with what it was before. */
export interface RecordChange {
  readonly path: string
  readonly before: unknown
  readonly after: unknown
}

/** The log of a long record, for as long as it is shorter than that. */
interface Log {
  /** Its first line, which names the record's text: after a new one the log says nothing any more. */
  readonly head: string
  readonly most: number
  length: number
}

/** Shorter records are written whole, which leaves one file each. */
const longRecord = 32 * 1024

export const logOf = (path: string) => `${path}.log`
const headFor = (text: string) => `${createHash('sha256').update(text).digest('hex')}\n`

/**
 * Writes records as JSON files. Of a long one only what is different goes to the disk, line by line into a log beside it, until that
 * is as long as the record, which is then written anew.
 */
export class RecordFiles {
  private readonly logs = new Map<string, Log>()

  /**
   * All contents are on the disk before the first file counts, so a full disk changes nothing. They count in the order of the
   * changes, and the folders of records that are gone go last.
   */
  async write(changes: readonly RecordChange[], gone: readonly string[]): Promise<void> {
    const outcomes = await Promise.allSettled(changes.map((change) => this.draft(change)))
    const drafts = outcomes.flatMap((outcome) => (outcome.status === 'fulfilled' ? [outcome.value] : []))
    try {
      const failed = outcomes.find((outcome) => outcome.status === 'rejected')
      if (failed) {
        await Promise.all(drafts.map((draft) => draft.discard().catch(() => undefined)))
        throw failed.reason
      }
      for (const draft of drafts) await draft.publish()
      for (const folder of gone) await removeFolder(folder)
    } catch (error) {
      // Nobody knows now what the files hold, so that the next differences would be from something else.
      this.logs.clear()
      throw error
    }
  }

  private async draft({ path, before, after }: RecordChange): Promise<DraftFile> {
    // Of one that was deleted the log is gone, too.
    const log = before === undefined ? undefined : this.logs.get(path)
    if (log) {
      const line = JSON.stringify(differenceOf(before, after) ?? { fields: {} })
      const entry = log.length === 0 ? log.head + line : line
      const length = log.length + Buffer.byteLength(entry) + 1
      if (length <= log.most) {
        const draft = await appendDurably(logOf(path), log.length, entry)
        log.length = length
        return draft
      }
    }
    const text = JSON.stringify(after)
    const draft = await draftFile(path, text)
    const publish = async () => {
      await draft.publish()
      // A record may come to be again what it was, and its log would follow.
      await rm(logOf(path), { force: true })
      if (text.length < longRecord) this.logs.delete(path)
      else this.logs.set(path, { head: headFor(text), most: text.length, length: 0 })
    }
    return { ...draft, publish }
  }
}

export interface RecordFile {
  readonly record: unknown
  /** Whether it could be read to its end, and its log as well. */
  readonly isWhole: boolean
}

/** What a record's file holds, with what its log adds. A line that a killed host left half written was never answered for. */
export function readRecordFile(path: string): RecordFile {
  const text = readFileSync(path, 'utf8')
  const [head, ...lines] = readLog(path).split('\n').slice(0, -1)
  let record = parsedJson(text)
  if (record === undefined) return { record: readableStart(text), isWhole: false }
  if (head === undefined || `${head}\n` !== headFor(text)) return { record, isWhole: true }
  try {
    for (const line of lines) record = withDifference(record, JSON.parse(line))
    return { record, isWhole: true }
  } catch {
    return { record, isWhole: false }
  }
}

function readLog(path: string): string {
  try {
    return readFileSync(logOf(path), 'utf8')
  } catch (error) {
    if (systemCode(error) === 'ENOENT') return ''
    throw error
  }
}
