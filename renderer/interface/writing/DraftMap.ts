import { parsedJson } from 'basics/records'
import { readStored, writeStored } from '../stored'

/** What a person has begun to write, by the place where it stands. It outlives the window, which may crash or be reloaded. */
export class DraftMap<Draft> extends Map<string, Draft> {
  constructor(private readonly key: string) {
    super()
    for (const [place, draft] of Object.entries(this.read())) super.set(place, draft)
  }

  override set(place: string, draft: Draft): this {
    this.store(place, draft)
    return super.set(place, draft)
  }

  override delete(place: string): boolean {
    if (this.has(place)) this.store(place, undefined)
    return super.delete(place)
  }

  /** Other windows write there, too. */
  private store(place: string, draft: Draft | undefined): void {
    writeStored(this.key, JSON.stringify({ ...this.read(), [place]: draft }))
  }

  private read(): Readonly<Record<string, Draft>> {
    return (parsedJson(readStored(this.key) ?? '') ?? {}) as Readonly<Record<string, Draft>>
  }
}
