/**
 * Keeps the browser's own undo and redo to what the person has typed since the field was last given a text: behind that, the browser
 * would mix older texts into the new one. A field that isn't focused has neither, since the editor's are meant there.
 */
export function guardHistoryInput(input: HTMLInputElement | HTMLTextAreaElement): () => void {
  let given = input.value
  let typed = input.value
  let lastKind: string | undefined
  /** Steps that can be made again. */
  let undone = 0

  const noticeNewText = () => {
    if (input.value === typed) return
    given = typed = input.value
    lastKind = undefined
    undone = 0
  }
  const refuse = (event: InputEvent) => {
    noticeNewText()
    const isUndo = event.inputType === 'historyUndo'
    if (!isUndo && event.inputType !== 'historyRedo') return
    const isAtStart = input.value === given && (lastKind === undefined || lastKind === 'historyUndo')
    const root = input.getRootNode() as Document | ShadowRoot
    if (root.activeElement !== input || (isUndo ? isAtStart : undone === 0)) event.preventDefault()
  }
  const follow = ({ inputType }: InputEvent) => {
    typed = input.value
    lastKind = inputType
    undone = inputType === 'historyUndo' ? undone + 1 : inputType === 'historyRedo' ? undone - 1 : 0
  }
  const listeners = {
    // Steps up and down may end where they began.
    keydown: noticeNewText,
    beforeinput: refuse as EventListener,
    input: follow as EventListener,
  }
  for (const [type, listener] of Object.entries(listeners)) input.addEventListener(type, listener)
  return () => {
    for (const [type, listener] of Object.entries(listeners)) input.removeEventListener(type, listener)
  }
}
