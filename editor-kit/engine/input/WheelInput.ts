import type { EditorAPI } from 'editor-kit/api'
import type { NativeEngine } from 'editor-kit/module'
import { createDerivedObservable, createObservable, type Observable } from '../observables'
import { listen } from './listen'
import { toCanvasInputEvent } from './toCanvasInputEvent'

const none = () => {}
/** Milliseconds after which no further turn belongs to the last one. */
const turnRest = 150

/**
 * Lets the wheel zoom and scroll the design. There is a listener only while a setting allows either, since it has to hold up
 * the page's own scrolling until the engine has answered.
 */
export class WheelInput {
  private readonly enabled: Observable<boolean>
  private readonly target = createObservable<HTMLElement | undefined>(undefined)
  private initialTarget: HTMLElement | undefined
  private removeListener = none
  private turnedAt = Number.NEGATIVE_INFINITY

  constructor(
    editor: Pick<EditorAPI, 'getSettingBool' | 'onSettingsChanged'>,
    private readonly engine: Pick<NativeEngine, 'mouseWheel'>,
  ) {
    this.enabled = createDerivedObservable(
      () => editor.getSettingBool('mouse/enableZoom') || editor.getSettingBool('mouse/enableScroll'),
      none,
      editor.onSettingsChanged,
    )
  }

  get isTurning(): boolean {
    return performance.now() - this.turnedAt < turnRest
  }

  initialize(inputTarget: HTMLElement): () => void {
    this.initialTarget = inputTarget
    const attach = () => {
      this.removeListener()
      const element = this.target.value()
      this.removeListener = element && this.enabled.value() ? this.addWheelListener(element) : none
    }
    const unsubscribe = [this.enabled.subscribe(attach), this.target.subscribe(attach)]
    this.target.update(inputTarget)
    return () => {
      for (const stop of unsubscribe) stop()
      this.removeListener()
      this.removeListener = none
    }
  }

  /** Takes wheel events over another element instead, until the returned function gives them back to the canvas. */
  setTarget(element: HTMLElement): () => void {
    this.target.update(element)
    return () => this.target.update(this.initialTarget)
  }

  addWheelListener(element: HTMLElement): () => void {
    const wheel = (event: WheelEvent) => {
      // Positions stay those on the canvas, wherever the listener sits.
      if (!this.initialTarget) throw new Error('initialTarget is not set')
      const used = this.engine.mouseWheel({
        ...toCanvasInputEvent(this.initialTarget, event),
        deltaX: event.deltaX,
        deltaY: event.deltaY,
        deltaMode: event.deltaMode,
        shiftIsHeld: event.shiftKey,
        ctrlOrMetaIsHeld: event.ctrlKey || event.metaKey,
      })
      if (!used) return
      this.turnedAt = performance.now()
      event.stopPropagation()
      event.preventDefault()
    }
    return listen(element, { wheel }, { capture: true, passive: false })
  }

  dispose(): void {
    this.target.update(undefined)
    this.removeListener()
    this.removeListener = none
    this.initialTarget = undefined
  }
}
