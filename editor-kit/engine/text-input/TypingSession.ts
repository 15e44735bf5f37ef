import { isSelectAll } from 'editor-kit/api'
import { listen } from '../input/listen'
import type { KeyRecord } from '../internal/toEngineKeyEvent'
import { isMacWithoutTouch } from '../loading/webView'
import type { TextInputHost } from './attachInlineTextInput'
import { createHiddenTextArea, focusTextArea } from './createHiddenTextArea'
import { takesText } from './takesText'
import { toTypingKey } from './toTypingKey'

const backspaceKey = 40
const deleteKey = 44
const textKey = 255

/** The key code that events carry while an input method handles the key. */
const inputMethodKeyCode = 229

/** The engine counts characters as Unicode does, where the web view counts halves of some of them. */
const codePointCount = (text: string) => [...text].length

/**
 * Milliseconds without a key, after which the hand rests. The text area follows the caret only then, since moving it has the browser
 * paint the page's frame anew.
 */
const typingRest = 300

/** The hidden text area for as long as one text is edited, and what is going on in it. */
export class TypingSession {
  private readonly area: HTMLTextAreaElement
  private readonly stopListening: readonly (() => void)[]
  private composing = false
  /** Where the composed text begins in the text area. */
  private compositionStart = 0
  /** The last character key, for input methods that give up a composition on it and don't type it again. */
  private lastKey = ''
  private placing: ReturnType<typeof setTimeout> | undefined
  private typedAt = Number.NEGATIVE_INFINITY

  constructor(
    private readonly host: TextInputHost,
    label: string | undefined,
  ) {
    this.area = createHiddenTextArea(label)
    const { target } = host
    if (!target.parentElement) {
      console.warn(
        'Could not attach hidden text input to the DOM: Canvas has no parentElement. This can happen if edit mode is switched to "Text", while the canvas is removed from the DOM.',
      )
      this.stopListening = []
      return
    }
    this.place()
    this.stopListening = [
      listen(this.area, {
        keydown: (event) => this.keyDown(event),
        beforeinput: (event) => this.beforeInput(event),
        input: () => this.input(),
        compositionstart: () => this.startComposition(),
        compositionend: () => this.endComposition(),
        copy: (event) => void this.copy(event),
        cut: (event) => {
          if (this.copy(event)) this.sendKey(deleteKey)
        },
        focusout: (event) => this.focusLeaves(event.relatedTarget),
      }),
      listen(target.getRootNode() as Document, {
        mouseup: () => this.checkComposition(),
        mousedown: (event) => this.keepFocus(event),
        touchend: (event) => this.keepFocus(event),
      }),
    ]
    target.parentElement.append(this.area)
    focusTextArea(this.area)
  }

  get isTyping(): boolean {
    return performance.now() - this.typedAt < typingRest
  }

  focus(): void {
    focusTextArea(this.area)
  }

  setLabel(label: string): void {
    this.area.ariaLabel = label
  }

  /** Keeps the text area at the engine's caret, where input methods open their windows. */
  followCaret(): void {
    clearTimeout(this.placing)
    if (this.composing) this.place()
    else this.placing = setTimeout(() => this.place(), typingRest)
  }

  private place(): void {
    const { target, editor } = this.host
    const { left, top } = target.getBoundingClientRect()
    const ratio = window.devicePixelRatio
    const x = left + editor.getTextCursorPositionInScreenSpaceX() / ratio
    const y = top + editor.getTextCursorPositionInScreenSpaceY() / ratio
    this.area.style.transform = `translate(${x}px, ${y}px)`
  }

  end(): void {
    clearTimeout(this.placing)
    for (const stop of this.stopListening) stop()
    this.area.blur()
    this.area.remove()
  }

  private keyDown(event: KeyboardEvent): void {
    this.endIfCaretLeft()
    const { key, keyCode } = event
    const command = event.ctrlKey || event.metaKey
    const isCharacter = key.length === 1
    if (keyCode !== inputMethodKeyCode && (!isCharacter || command)) this.area.value = ''
    if (isCharacter) this.lastKey = key
    if (isSelectAll(event)) {
      this.endComposition()
      void this.host.internal.execute('ozm/text/selectAllText')
      return
    }
    if (keyCode === inputMethodKeyCode && (this.composing || key === 'Enter')) {
      // Its keys are its own: Enter takes what it offers, Backspace and Escape give that up.
      if (key === 'Tab') event.preventDefault()
      return
    }
    if (key === 'Escape') {
      this.host.editor.setEditMode('Transform')
      return
    }
    const record = toTypingKey(event)
    if (!record) return
    // The arrows move within the composed text first.
    if (key.startsWith('Arrow') && keyCode === inputMethodKeyCode && this.area.selectionStart > 0) return
    if (key === 'Tab') event.preventDefault()
    this.press(record)
  }

  private beforeInput(event: InputEvent): void {
    if (this.composing && !event.isComposing) this.endComposition()
    const replaced = this.selectedText()
    const { data } = event
    if (data === null) return
    if (this.endIfCaretLeft()) {
      this.insert(this.lastKey)
      return
    }
    if (this.composing) {
      this.updateComposition(data, codePointCount(data))
      return
    }
    // Enter comes as a key. A pasted text may well begin with a line feed.
    if (!data || (data.startsWith('\n') && event.inputType !== 'insertFromPaste')) return
    this.removeBefore(replaced)
    this.insert(data)
    // It would be laid out and painted here, only to be taken away again.
    if (!isMacWithoutTouch) event.preventDefault()
  }

  private input(): void {
    const { area } = this
    if (this.composing) {
      this.updateComposition(area.value.slice(this.compositionStart), this.cursorOffset())
      return
    }
    // The accents that a Mac offers on a held key replace the last character, so it has to be there.
    area.value = isMacWithoutTouch ? ([...area.value.slice(-2)].at(-1) ?? '') : ''
  }

  private startComposition(): void {
    this.composing = true
    this.place()
    this.compositionStart = this.area.selectionStart
    this.removeBefore(this.selectedText())
    void this.host.internal.execute('ozm/text/compositionStart')
  }

  private updateComposition(value: string, cursorPosition: number): void {
    this.typedAt = performance.now()
    void this.host.internal.execute('ozm/text/compositionUpdate', { value, cursorPosition })
  }

  private endComposition(): void {
    const wasComposing = this.composing
    this.composing = false
    this.area.value = ''
    if (wasComposing) void this.host.internal.execute('ozm/text/compositionEnd')
  }

  private endIfCaretLeft(): boolean {
    if (!this.composing || this.host.engine.unstable_isTextCursorInCompositionRange()) return false
    this.endComposition()
    return true
  }

  /** A click may have moved the engine's caret to where the input method doesn't expect it. */
  private checkComposition(): void {
    if (!this.composing) return
    this.host.update()
    if (this.endIfCaretLeft()) return
    const caret = this.host.engine.unstable_getCursorPosition()
    const range = this.host.engine.unstable_getCompositionRange()
    const inRange = caret.start >= range.start && caret.start <= range.end + 1
    if (inRange && caret.end - range.start !== this.cursorOffset()) this.endComposition()
  }

  private keepFocus(event: Event): void {
    this.checkComposition()
    if (event.target !== this.host.target || this.host.editor.getEditMode() !== 'Text') return
    focusTextArea(this.area)
    event.preventDefault()
  }

  /** Another field may have the focus; everything else is a tool for the text, after which typing goes on. */
  private focusLeaves(next: EventTarget | null): void {
    if (takesText(next) && this.announce('trelvo-blur', next)) return
    if (this.announce('trelvo-refocus', next)) focusTextArea(this.area)
  }

  /** False when a listener cancelled the event. */
  private announce(name: string, detail: EventTarget | null): boolean {
    const event = new CustomEvent(name, { bubbles: true, composed: true, cancelable: true, detail })
    return this.host.target.dispatchEvent(event)
  }

  /** True when the engine's selected text is on the clipboard now. */
  private copy(event: ClipboardEvent): boolean {
    try {
      const text = this.host.internal.getSelectedText()
      if (!text || !event.clipboardData) return false
      event.clipboardData.setData('text/plain', text)
      event.preventDefault()
      return true
    } catch (error) {
      console.error(error)
      return false
    }
  }

  private selectedText(): string {
    const { value, selectionStart, selectionEnd } = this.area
    return value.slice(selectionStart, selectionEnd)
  }

  /** Code points from the beginning of the composed text to the text area's caret. */
  private cursorOffset(): number {
    const { value, selectionEnd } = this.area
    return codePointCount(value.slice(0, selectionEnd)) - codePointCount(value.slice(0, this.compositionStart))
  }

  /** The text area's selection is text that the engine has typed already. */
  private removeBefore(text: string): void {
    for (let left = codePointCount(text); left > 0; left--) this.sendKey(backspaceKey)
  }

  private insert(text: string): void {
    this.sendKey(textKey, text)
  }

  private sendKey(key: number, characters = ''): void {
    this.press({
      key,
      characters,
      shiftIsHeld: false,
      commandIsHeld: false,
      optionIsHeld: false,
      timestamp: Date.now(),
    })
  }

  private press(key: KeyRecord): void {
    this.typedAt = performance.now()
    void this.host.internal.execute('ozm/inputs/keyboardkey', key)
  }
}
