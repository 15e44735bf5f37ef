export interface Point {
  readonly clientX: number
  readonly clientY: number
}

/** A drag of which all receivers hear as if the browser had made it. */
export class SyntheticDrag {
  private readonly data = new DataTransfer()
  private target: Element | null = null
  private isAccepted = false

  constructor(private readonly source: HTMLElement) {}

  owns(event: DragEvent): boolean {
    return event.dataTransfer === this.data
  }

  /** False when somebody has prevented it. */
  start(at: Point): boolean {
    return !this.send(this.source, 'dragstart', at)
  }

  move(at: Point): void {
    const root = this.source.getRootNode()
    const found = (root instanceof ShadowRoot ? root : document).elementFromPoint(at.clientX, at.clientY)
    if (found !== this.target) {
      if (this.target) this.send(this.target, 'dragleave', at)
      if (found) this.send(found, 'dragenter', at)
      this.target = found
    }
    this.isAccepted = found !== null && this.send(found, 'dragover', at)
  }

  /** Drops it where it is accepted, and ends it either way. */
  drop(at: Point): void {
    if (this.isAccepted && this.target) {
      this.send(this.target, 'drop', at)
      this.end(at, 'copy')
    } else this.cancel(at)
  }

  cancel(at: Point): void {
    if (this.target) this.send(this.target, 'dragleave', at)
    this.end(at, 'none')
  }

  private end(at: Point, effect: DataTransfer['dropEffect']): void {
    this.data.dropEffect = effect
    this.send(this.source.isConnected ? this.source : document, 'dragend', at)
  }

  private send(receiver: EventTarget, type: string, at: Point): boolean {
    return dispatchSyntheticDrag(receiver, type, this.data, at)
  }
}

/** Whether a handler has prevented the event, which is how receivers accept a drag. */
function dispatchSyntheticDrag(
  target: EventTarget,
  type: string,
  dataTransfer: DataTransfer,
  { clientX, clientY }: Point,
): boolean {
  const settings = { bubbles: true, cancelable: true, composed: true, dataTransfer, clientX, clientY }
  return !target.dispatchEvent(new DragEvent(type, settings))
}
