import { isRecord, parsedJson } from 'basics/records'
import { readStored, writeStored } from '../stored'

/**
 * What a person has begun to write, by the place where it stands. It outlives the window, which may crash or be reloaded, and can
 * be continued in another one. The map itself holds only what was written in this window, which comes first here. Whatever else
 * lies in the browser's storage counts as nothing.
 */
export class DraftMap<Draft> extends Map<string, Draft> {
  constructor(
    private readonly key: string,
    private readonly isDraft: (kept: unknown) => kept is Draft,
  ) {
    super()
  }

  override get(place: string): Draft | undefined {
    const kept = super.get(place) ?? this.read()[place]
    return this.isDraft(kept) ? kept : undefined
  }

  override set(place: string, draft: Draft): this {
    this.store(place, draft)
    return super.set(place, draft)
  }

  override delete(place: string): boolean {
    if (this.get(place) !== undefined) this.store(place, undefined)
    return super.delete(place)
  }

  /** Where something was begun in any window. */
  places(): readonly string[] {
    return Object.keys(this.read())
  }

  private store(place: string, draft: Draft | undefined): void {
    writeStored(this.key, JSON.stringify({ ...this.read(), [place]: draft }))
  }

  private read(): Readonly<Record<string, unknown>> {
    const kept = parsedJson(readStored(this.key) ?? '')
    return isRecord(kept) ? kept : {}
  }
}
