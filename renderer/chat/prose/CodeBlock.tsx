/*
 * Wraps a `pre` element with a button that copies its text through the bridge and then shows for a
 * moment how that went. The outcome lives in `note`: setting it changes the label and icon, and an
 * effect clears it after `noteMilliseconds`.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { CopyIcon } from '@phosphor-icons/react/dist/csr/Copy'
import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { invoke } from 'renderer/bridge'

const noteMilliseconds = 1500

interface Note {
  readonly text: 'Copied' | "Couldn't copy"
}

/** A code block that its reader can take along with one press. */
export function CodeBlock(properties: ComponentProps<'pre'>) {
  // The text is read from the drawn element, so it comes out plain even where the children are
  // nested elements.
  const block = useRef<HTMLPreElement>(null)
  const [note, setNote] = useState<Note | null>(null)

  // Each note is a new record, so that a second press starts the time anew.
  useEffect(() => {
    if (!note) return
    const timer = setTimeout(() => setNote(null), noteMilliseconds)
    // Runs before the next note's timer starts and when the block goes away, so an old timer can't
    // cut a newer note short.
    return () => clearTimeout(timer)
  }, [note])

  const copy = () => {
    // Drops a single line break at the end: "a\n\n" is copied as "a\n".
    const text = (block.current?.textContent ?? '').replace(/\n$/, '')
    invoke('copyText', { text }).then(
      () => setNote({ text: 'Copied' }),
      () => setNote({ text: "Couldn't copy" }),
    )
  }

  const label = note?.text ?? 'Copy code'
  return (
    <div className="chat-code">
      <pre {...properties} ref={block} />
      <button type="button" className="chat-code-copy" title={label} data-noted={note ? '' : undefined} onClick={copy}>
        {note?.text === 'Copied' ? <CheckIcon size={14} weight="bold" /> : <CopyIcon size={14} weight="bold" />}
        <span className={note ? undefined : 'visually-hidden'} aria-live="polite">
          {label}
        </span>
      </button>
    </div>
  )
}
