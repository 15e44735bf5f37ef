/*
 * Holds a value and sets it back to null eight seconds after the last tell.
 */
import { Watched } from './Watched'

const shownFor = 8000

/** Something worth telling that goes by itself. */
export class PassingNotice<Value> extends Watched<Value | null> {
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor() {
    super(null)
  }

  tell(value: Value): void {
    // The timer of an earlier value would cut this one short.
    clearTimeout(this.timer)
    this.set(value)
    this.timer = setTimeout(() => this.set(null), shownFor)
  }
}
