import type { Events } from '../frame'

/** The modes that the canvas knows. Any other name is allowed, too, and behaves like its base mode. */
const canvasModes = ['Transform', 'Text', 'Crop', 'Trim', 'Vector', 'Playback'] as const
export type CanvasMode = (typeof canvasModes)[number]

const isCanvasMode = (name: string): name is CanvasMode => (canvasModes as readonly string[]).includes(name)

export class EditModes {
  /** As callers named it. */
  name = 'Transform'
  /** Told at once, before the editor hears of it: what a mode had begun ends with it. */
  readonly onChange = new Set<() => void>()
  private base = ''
  private readonly events: Events

  constructor(events: Events) {
    this.events = events
  }

  /** What pointer and keys do. `None` is a mode of a caller's own without a base: like `Transform`, but without handles. */
  get canvas(): CanvasMode | 'None' {
    if (isCanvasMode(this.name)) return this.name
    return isCanvasMode(this.base) ? this.base : 'None'
  }

  /** Setting the present mode again tells nobody: two parties that hold on to their mode would answer each other for ever. */
  set(name: string, base = ''): void {
    if (this.name === name && this.base === base) return
    this.name = name
    this.base = base
    for (const listener of this.onChange) listener()
    this.events.editorState.announce()
  }

  /** Sets a mode for a while. The answer brings the former one back, unless somebody has chosen another since. */
  during(name: string): () => void {
    const { name: former, base } = this
    this.set(name)
    return () => {
      if (this.name === name) this.set(former, base)
    }
  }
}
