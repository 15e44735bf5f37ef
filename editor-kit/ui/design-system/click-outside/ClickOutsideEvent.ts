import { containsDeeply } from '../keyboard'

/** A press somewhere on the page, which the layers that lie over each other may claim for themselves. */
export class ClickOutsideEvent {
  readonly target: Node
  #propagationStopped = false

  constructor(target: Node) {
    this.target = target
  }

  get propagationStopped() {
    return this.#propagationStopped
  }

  stopPropagation() {
    this.#propagationStopped = true
  }

  isOutside(...elements: readonly (Element | null | undefined)[]): boolean {
    return !elements.some((element) => element && containsDeeply(element, this.target))
  }

  clone() {
    return new ClickOutsideEvent(this.target)
  }
}
