import type { ModuleLink } from '../ModuleLink'

/** Codecs by the handles that the module knows them by: rising from 1, and never used twice. */
export class HandleTable<Codec> {
  private readonly codecs = new Map<number, Codec>()
  private nextHandle = 1

  constructor(private readonly kind: string) {}

  /** Makes a codec and answers the module with its handle, or with the text of what went wrong. A handle is spent either way. */
  answer(link: ModuleLink, create: (handle: number) => Codec, note = ''): number {
    const handle = this.nextHandle++
    try {
      this.codecs.set(handle, create(handle))
      return link.newResult(handle)
    } catch (error) {
      return link.newResult(0, `${error}${note}`)
    }
  }

  has(handle: number): boolean {
    return this.codecs.has(handle)
  }

  get(handle: number): Codec | undefined {
    return this.codecs.get(handle)
  }

  /** The module passes only handles that it holds. */
  need(handle: number): Codec {
    const codec = this.codecs.get(handle)
    if (!codec) throw new Error(`There is no ${this.kind} ${handle}`)
    return codec
  }

  remove(handle: number): Codec | undefined {
    const codec = this.codecs.get(handle)
    this.codecs.delete(handle)
    return codec
  }
}
