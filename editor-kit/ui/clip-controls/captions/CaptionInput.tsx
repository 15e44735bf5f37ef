/*
 * Edits the text of one caption and, when timings are shown, its start and end. Typing goes
 * through one running edit, which the keyboard handler ends before it splits, joins, adds or
 * undoes, so these do not mix with unfinished typing. Where the cursor goes next is handed over
 * through a shared context: one caption sets the target, and the field it names takes the keyboard
 * and clears it.
 */
import { eventShortcutCombos } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { splitCaptionAt } from 'editor-kit/ui/clips'
import { siblingsOf } from 'editor-kit/ui/design-rules'
import { TextAreaField } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, useBlockEdit, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type KeyboardEvent, useContext, useEffect, useRef, useState } from 'react'
import styles from './Captions.module.css'
import { CaptionTimeInput } from './CaptionTimeInput'
import { addCaption, mergeCaptionWithPrevious } from './captionEdits'
import { type CaptionFocus, CaptionFocusContext, useCaptionView } from './captionView'
import { showCaption } from './showCaption'

interface Props {
  readonly caption: BlockId
}

/** What a caption says and, if wanted, when. */
export const CaptionInput = followsDesign<Props>(function CaptionInput({ engine, caption }) {
  const t = useTranslate()
  const { block } = engine
  const { showTimings } = useCaptionView()
  const field = useRef<HTMLTextAreaElement>(null)
  // The last function gives the caption's current text in the form the edit reports it.
  const edit = useBlockEdit(engine, caption, 'action.text.change', () => ({
    'text/text': block.getString(caption, 'text/text'),
  }))
  const onKeyDown = useCaptionKeys(engine, caption, edit.end)
  useCaptionFocus(engine, caption, field)
  return (
    <div className={styles.input} data-selected={block.isSelected(caption) || undefined}>
      <TextAreaField
        ref={field}
        name="captionContent"
        className={styles.text}
        value={block.getString(caption, 'text/text')}
        // A caption is split while one writes in it.
        showValueWhileFocused
        onWrite={(text) => {
          edit.write(() => block.replaceText(caption, text))
        }}
        onChangeEnd={edit.end}
        inputProps={{
          rows: 2,
          'aria-label': t('input.caption'),
          onKeyDown,
          onFocus({ currentTarget }) {
            showCaption(engine, caption)
            // Puts the cursor at the end whenever the field gets focus. A split or a join that
            // wants another place must therefore set it after focusing.
            currentTarget.setSelectionRange(currentTarget.value.length, currentTarget.value.length)
          },
        }}
      />
      {showTimings && (
        <div className={styles.times}>
          <CaptionTimeInput caption={caption} side="start" />
          <CaptionTimeInput caption={caption} side="end" />
        </div>
      )}
    </div>
  )
})

/** Takes the keyboard for a new caption, and where a text goes on in this one. */
function useCaptionFocus(
  { block }: TrelvoEngine,
  caption: BlockId,
  field: { readonly current: HTMLTextAreaElement | null },
): void {
  const { focus, setFocus } = useContext(CaptionFocusContext)
  useEffect(() => {
    // The text is not among the dependencies, so this looks at a caption when its field appears
    // and not each time somebody empties it.
    if (block.isValid(caption) && block.getString(caption, 'text/text') === '') field.current?.focus()
  }, [block, caption, field])
  // Keeps the target here because the shared one is cleared at once, so that it is not taken a
  // second time. The cursor place is still needed after the next render.
  const [place, setPlace] = useState<CaptionFocus>()
  useEffect(() => {
    // Every mounted caption sees the same target, and only the one it names goes on.
    if (focus?.block !== caption) return
    field.current?.focus()
    setPlace(focus)
    setFocus(undefined)
  }, [focus, setFocus, caption, field])
  // A render later, the field shows the joined text.
  useEffect(() => {
    // Zero is a real place, the beginning of a split's second half, so only undefined means that
    // the cursor stays where focusing put it.
    if (place?.cursorIndex !== undefined) field.current?.setSelectionRange(place.cursorIndex, place.cursorIndex)
  }, [place, field])
}

/** The browser's own would know nothing of captions that were added, split or joined. */
const historyKeys = [
  ['Mod+z', 'history.undo'],
  ['Mod+Shift+z', 'history.redo'],
  ['Mod+y', 'history.redo'],
] as const

/** Enter begins the next caption, Backspace at the beginning goes back to the one before. */
function useCaptionKeys(engine: TrelvoEngine, caption: BlockId, endTyping: () => void) {
  const { i18n } = useEngineFacade()
  const { actions } = useEditorSDK()
  const emit = useUIEventEmit()
  const { setFocus } = useContext(CaptionFocusContext)
  const { block } = engine

  const previousOf = (): BlockId | undefined => {
    const siblings = siblingsOf(engine, caption)
    // For the first caption the index is -1, which gives undefined rather than the last one.
    return siblings[siblings.indexOf(caption) - 1]
  }
  const goThroughHistory = async (action: (typeof historyKeys)[number][1]) => {
    // Found before the action runs, because an undo may remove this caption, and then its
    // neighbours could no longer be looked up. The keyboard goes to the previous one only if that
    // still exists.
    const previous = previousOf()
    await actions.run(action)
    if (!block.isValid(caption) && previous !== undefined && block.isValid(previous)) setFocus({ block: previous })
  }
  const onEnter = async (cursor: number, length: number) => {
    // Also true for an empty field, where both are 0, so Enter there adds a caption. In a text of
    // 10 characters, Enter at 10 adds one and at 4 splits.
    if (cursor === length) {
      await addCaption(engine, caption, i18n.language)
      return emit('action.block.add')
    }
    // At 0 there is nothing to leave in the first half, so nothing is split and no event is sent.
    const second = cursor > 0 ? splitCaptionAt(caption, engine, cursor) : undefined
    if (second === undefined) return
    setFocus({ block: second, cursorIndex: 0 })
    emit('action.text.change')
  }
  const onErase = (isEmpty: boolean) => {
    const previous = previousOf()
    // The first caption has nothing to join, so its text stays. An empty first one is still
    // deleted.
    if (previous === undefined && !isEmpty) return
    const merged = isEmpty ? undefined : mergeCaptionWithPrevious(caption, engine)
    // The previous caption was looked up above, before this one leaves the row. An empty caption
    // is destroyed rather than joined, so the cursor then goes to the end of the previous text.
    if (isEmpty) block.destroy(caption)
    if (previous !== undefined) setFocus({ block: previous, cursorIndex: merged?.cursorIndex })
    emit(isEmpty ? 'action.block.delete' : 'action.text.change')
  }

  return (event: KeyboardEvent<HTMLTextAreaElement>) => {
    const { selectionStart, selectionEnd, value } = event.currentTarget
    const pressed = eventShortcutCombos(event.nativeEvent)
    const [, action] = historyKeys.find(([keys]) => pressed.includes(keys)) ?? []
    // While an input method is composing, Enter belongs to it. Shift with Enter is left to the
    // browser as a line break, but Shift must not block the redo shortcut, hence the check for an
    // action.
    if (event.nativeEvent.isComposing || (event.shiftKey && !action)) return
    const isAtStart = selectionStart === 0 && selectionEnd === 0
    // Everything else stays with the text field, Backspace with a selection or inside the text
    // included.
    if (!action && event.key !== 'Enter' && !(event.key === 'Backspace' && isAtStart)) return
    event.preventDefault()
    event.stopPropagation()
    // Must come before any of the three branches, as they change or remove the very caption whose
    // typing is still open.
    endTyping()
    if (action) void goThroughHistory(action)
    else if (event.key === 'Enter') void onEnter(selectionEnd, value.length)
    else onErase(value === '')
  }
}
