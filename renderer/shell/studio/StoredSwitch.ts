import { readStored, writeStored } from 'renderer/interface'
import { Watched } from './Watched'

interface StoredTexts {
  readonly on: string
  readonly off: string
}

/** A choice between on and off that the window itself remembers. */
export class StoredSwitch extends Watched<boolean> {
  constructor(
    private readonly key: string,
    private readonly texts: StoredTexts,
    usually: boolean,
  ) {
    const stored = readStored(key)
    super(stored === texts.on || (usually && stored !== texts.off))
  }

  /** Writes the choice down even when it never changed, for others that read the same key. */
  readonly store = (): void => this.write(this.current)

  override set(on: boolean): void {
    this.write(on)
    super.set(on)
  }

  private write(on: boolean): void {
    writeStored(this.key, on ? this.texts.on : this.texts.off)
  }
}
