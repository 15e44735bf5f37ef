import { dequal } from 'dequal'
import { Refusal } from '../Refusal'
import type { Records, StoredDesign, StoredLibrary, StoredSettings, StoredStyle } from './records'

/** The records as one change leaves them. Nothing of it counts before the store has written it. */
export class Draft {
  settings: StoredSettings
  library: StoredLibrary
  readonly designs = new Map<string, StoredDesign | undefined>()
  readonly styles = new Map<string, StoredStyle | undefined>()
  /** It holds until the host ends even when it can't be written: with a full disk everything can still be looked at. */
  mayStayUnwritten = false
  /** What the window looks at from now on that asked for the change: a design, or none. */
  lookedAt: string | null | undefined

  constructor(private readonly records: Records) {
    this.settings = records.settings
    this.library = records.library
  }

  design(id: string): StoredDesign {
    return found(this.findDesign(id), 'design')
  }

  findDesign(id: string): StoredDesign | undefined {
    return this.designs.has(id) ? this.designs.get(id) : this.records.designs.get(id)
  }

  allDesigns(): StoredDesign[] {
    return everyone(this.records.designs, this.designs)
  }

  putDesign<Put extends StoredDesign>(design: Put): Put {
    this.designs.set(design.id, design)
    return design
  }

  removeDesign(id: string): void {
    this.designs.set(id, undefined)
  }

  style(id: string): StoredStyle {
    return found(this.findStyle(id), 'style')
  }

  findStyle(id: string): StoredStyle | undefined {
    return this.styles.has(id) ? this.styles.get(id) : this.records.styles.get(id)
  }

  allStyles(): StoredStyle[] {
    return everyone(this.records.styles, this.styles)
  }

  putStyle(style: StoredStyle): StoredStyle {
    this.styles.set(style.id, style)
    return style
  }

  removeStyle(id: string): void {
    this.styles.set(id, undefined)
  }

  /** The latest one is also what the next window finds. */
  lookAt(designId: string | null): void {
    this.lookedAt = designId
    this.changeSettings({ activeId: designId ?? undefined })
  }

  /** Values that are as they were change nothing, so that nothing is pushed for them. */
  changeSettings(change: Partial<StoredSettings>): void {
    const settings = { ...this.settings, ...change }
    if (!dequal(settings, this.settings)) this.settings = settings
  }
}

export function found<Kind>(
  value: Kind | undefined,
  kind: 'design' | 'tab' | 'style' | 'file' | 'pack' | 'server',
): Kind {
  if (value === undefined) throw new Refusal(`This ${kind} no longer exists.`)
  return value
}

function everyone<Kind>(stored: ReadonlyMap<string, Kind>, changed: ReadonlyMap<string, Kind | undefined>): Kind[] {
  const all = new Map<string, Kind | undefined>([...stored, ...changed])
  return [...all.values()].filter((record) => record !== undefined)
}
