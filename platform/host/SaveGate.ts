import { Refusal } from './Refusal'

export type SaveMode = 'normal' | 'reject' | 'never'

/** Lets checks see how the window takes a save that fails or never ends. */
export class SaveGate {
  private mode: SaveMode = 'normal'

  set(mode: SaveMode): void {
    this.mode = mode
  }

  async pass(): Promise<void> {
    const { mode } = this
    this.mode = 'normal'
    if (mode === 'reject') throw new Refusal('The design could not be saved.')
    if (mode === 'never') await new Promise(() => {})
  }
}
