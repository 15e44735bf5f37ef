/*
 * Edits the notes of one slide, which are kept as metadata on its block, in a panel that can be
 * resized and folded. Typing writes to the block at once, while the step for undoing is added when
 * the field is left. Changes of the history and a change of page read the text again, so the field
 * follows the block. The handle and the button are drawn into the panel's frame, and both work on
 * the height and folding held here.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp'
import { clamp } from 'basics/numbers'
import type { BlockId } from 'editor-kit/module'
import { type KeyboardEvent, type PointerEvent, useCallback, useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import type { EditorController } from '../controller/EditorController'
import { usePanelFrame } from './usePanelFrame'

/**
 * Names the metadata entry in the slide. Notes already written are found by this exact key, so
 * another one would leave them unseen.
 */
const notesKey = 'brisel.speakerNotes'
const headerHeight = 48
/** Above and below what is in the frame. */
const frameLines = 2
/**
 * The range for the height of the notes without the header. With the header's 48 the frame is
 * between 138 and 408 high.
 */
const [least, most] = [90, 360]

interface Properties {
  readonly controller: EditorController
  readonly page: BlockId
}

/** What the speaker says to a slide. It lives in the slide, and is undone with it. */
export function SpeakerNotes({ controller, page }: Properties) {
  const { block, editor } = controller.engine
  // An invalid page and one without notes both give an empty text, and the metadata is asked for
  // just when it is there. The function stays the same for the same page, so the effect below
  // doesn't subscribe anew at each stroke.
  const read = useCallback(
    () => (block.isValid(page) && block.hasMetadata(page, notesKey) ? block.getMetadata(page, notesKey) : ''),
    [block, page],
  )
  const [text, setText] = useState(read)
  const [height, setHeight] = useState(140)
  const [isCollapsed, setCollapsed] = useState(true)
  const [place, frame] = usePanelFrame(isCollapsed ? headerHeight : height + headerHeight, isCollapsed)
  /** One visit is one step of the history. */
  const textBefore = useRef(text)
  // Where the drag began, and undefined while there is none. It is a ref because a change of it
  // needs no drawing.
  const dragStart = useRef<{ readonly y: number; readonly height: number }>(undefined)
  useEffect(() => {
    // The component may stay while `page` changes, and the state would then still hold the text of
    // the former slide.
    setText(read())
    return editor.onHistoryUpdated(() => setText(read()))
  }, [editor, read])

  // Resizing also unfolds. A folded panel with a height of 140 opens at 160 on ArrowUp.
  const resize = (next: number) => {
    setCollapsed(false)
    setHeight(clamp(next, least, most))
  }
  const takeKey = (event: KeyboardEvent) => {
    const step = { ArrowUp: 20, ArrowDown: -20 }[event.key]
    // Other keys have no step and go on to whoever wants them.
    if (!step) return
    event.preventDefault()
    event.stopPropagation()
    resize(height + step)
  }
  const hold = (event: PointerEvent) => {
    // With the pointer captured, moves still arrive here once it has left the thin handle.
    event.currentTarget.setPointerCapture(event.pointerId)
    dragStart.current = { y: event.clientY, height }
    setCollapsed(false)
  }
  const action = isCollapsed ? 'Expand speaker notes' : 'Collapse speaker notes'
  return (
    <div className="speaker-notes" ref={place} style={{ height: isCollapsed ? 0 : height - frameLines }}>
      {frame &&
        createPortal(
          <>
            {/* biome-ignore lint/a11y/useSemanticElements: a line can't be moved */}
            <div
              className="brisel-panel-handle"
              role="separator"
              aria-label="Resize speaker notes"
              aria-orientation="horizontal"
              aria-valuemin={isCollapsed ? 0 : least}
              aria-valuemax={most}
              aria-valuenow={isCollapsed ? 0 : height}
              tabIndex={0}
              onKeyDown={takeKey}
              onPointerDown={hold}
              onPointerMove={({ clientY }) => {
                const start = dragStart.current
                // Counted from the start of the drag, not from the last move, so that nothing adds
                // up when the height is clamped. Begun at y 600 with 140, a pointer at 560 gives
                // 180: upwards is higher.
                if (start) resize(start.height + start.y - clientY)
              }}
              onLostPointerCapture={() => {
                // Comes after a release as well as after a cancelled press, so one handler ends
                // both.
                dragStart.current = undefined
              }}
            />
            <button
              type="button"
              className="brisel-panel-toggle"
              aria-label={action}
              title={action}
              aria-expanded={!isCollapsed}
              aria-controls="speaker-notes-input"
              onClick={() => setCollapsed(!isCollapsed)}
            >
              {isCollapsed ? <CaretUpIcon size={16} /> : <CaretDownIcon size={16} />}
            </button>
          </>,
          frame,
        )}
      <textarea
        id="speaker-notes-input"
        aria-label="Speaker notes"
        placeholder="Add notes for this slide…"
        hidden={isCollapsed}
        value={text}
        onChange={({ target }) => {
          setText(target.value)
          // Written at each change and not on leaving the field, so the block has the text even if
          // the field never loses the focus.
          block.setMetadata(page, notesKey, target.value)
          controller.onWriting?.()
        }}
        onFocus={() => {
          // Kept for the comparison on leaving: a visit that changed nothing adds no step to the
          // history.
          textBefore.current = text
        }}
        onBlur={() => text !== textBefore.current && editor.addUndoStep()}
      />
    </div>
  )
}
