import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass'
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { useId, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import './list-search.css'

interface Properties {
  /** What is searched, in the plural. */
  readonly noun: string
  readonly query: string
  readonly onQuery: (query: string) => void
}

/** A button that widens into a search field, for as long as there is something to search for. */
export function ListSearch({ noun, query, onQuery }: Properties) {
  const [open, setOpen] = useState(query !== '')
  const button = useRef<HTMLButtonElement>(null)
  const field = useRef<HTMLInputElement>(null)
  const fieldId = useId()
  const label = `Search ${noun}`
  const begin = () => {
    // A field that is still closed can't take the focus.
    flushSync(() => setOpen(true))
    field.current?.focus()
  }
  const end = () => {
    onQuery('')
    setOpen(false)
    button.current?.focus()
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only notices that the focus has gone elsewhere
    <div
      className="library-search"
      data-open={open || undefined}
      onBlur={({ currentTarget, relatedTarget, target }) => {
        // The window can lose the focus without the field losing it.
        const leaves = !currentTarget.contains(relatedTarget) && target !== document.activeElement
        if (query === '' && leaves) setOpen(false)
      }}
    >
      <button
        ref={button}
        type="button"
        className="library-icon-button icon-button"
        aria-label={label}
        title="Search"
        aria-expanded={open}
        aria-controls={fieldId}
        tabIndex={open ? -1 : undefined}
        onClick={begin}
      >
        <MagnifyingGlassIcon size={16} />
      </button>
      <div className="library-search-field" id={fieldId} inert={!open}>
        <input
          ref={field}
          type="search"
          placeholder={label}
          aria-label={label}
          value={query}
          onChange={({ target }) => onQuery(target.value)}
          onKeyDown={(event) => {
            if (event.key !== 'Escape' || event.nativeEvent.isComposing) return
            event.preventDefault()
            end()
          }}
        />
        <button type="button" className="icon-button" aria-label="Close search" title="Close search" onClick={end}>
          <XIcon size={14} />
        </button>
      </div>
    </div>
  )
}
