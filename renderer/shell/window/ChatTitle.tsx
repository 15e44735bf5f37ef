/*
 * Moves a title between three states: at rest, with its menu open, and as a text field. Choosing
 * Rename swaps the whole block for the field, which reports its end first and then, if the text
 * has really changed, the new name. An end by key gives the focus back to the title button; an end
 * by losing the focus leaves it where the person went.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { handleMenuKey, menuItems, moveFocus, useGivenName } from 'renderer/interface'
import './chat-title.css'

interface Properties {
  readonly title: string
  readonly onRename: (title: string) => void
  /** The way back to the collection, such as "All designs". */
  readonly all: string
  readonly onAll: () => void
}

const longestTitle = 200

/** The name of a conversation at its top, with a menu to rename it or leave to the others. One is built for each design. */
export function ChatTitle({ title, onRename, all, onAll }: Properties) {
  const [state, setState] = useState<'rest' | 'menu' | 'editing'>('rest')
  const block = useRef<HTMLDivElement>(null)
  const name = useRef<HTMLButtonElement>(null)
  const popup = useRef<HTMLDivElement>(null)
  // Set just before a close by key and read by the layout effect below, which uses it up.
  const focusReturns = useRef(false)
  const given = useGivenName(title)
  const isOpen = state === 'menu'
  const close = () => setState('rest')

  useEffect(() => {
    if (!isOpen) return
    const closeOutside = (event: PointerEvent) => {
      // The block holds the title button too: a press on that is left to its click, which would
      // otherwise find the menu closed and open it again.
      if (!block.current?.contains(event.target as Node)) setState('rest')
    }
    // Capturing hears the press even where something in the page stops it from bubbling.
    document.addEventListener('pointerdown', closeOutside, true)
    return () => document.removeEventListener('pointerdown', closeOutside, true)
  }, [isOpen])
  // Runs once the new elements stand in the document, so the popup or the title button can take
  // the focus.
  useLayoutEffect(() => {
    if (state === 'menu') moveFocus('ArrowDown', menuItems(popup.current))
    if (state === 'rest' && focusReturns.current) name.current?.focus()
    focusReturns.current = false
  }, [state])

  if (state === 'editing') {
    const end = (byKey: boolean) => {
      focusReturns.current = byKey
      close()
    }
    const rename = (name: string) => {
      given.current = name
      onRename(name)
    }
    return <TitleField title={given.current} onRename={rename} onEnd={end} />
  }

  const closeToName = () => {
    focusReturns.current = true
    close()
  }

  return (
    <div className="chat-topbar-menu" ref={block}>
      <h1>
        <button
          ref={name}
          type="button"
          className="chat-topbar-name"
          title={title}
          aria-haspopup="menu"
          aria-expanded={isOpen}
          onClick={() => setState(isOpen ? 'rest' : 'menu')}
        >
          <span className="truncate">{title}</span>
          <CaretDownIcon size={14} />
        </button>
      </h1>
      {isOpen && (
        <div
          className="chat-topbar-popup plus-menu-popover"
          role="menu"
          ref={popup}
          onKeyDown={(event) => handleMenuKey(event, popup.current, closeToName)}
        >
          <button
            type="button"
            role="menuitem"
            className="plus-menu-item"
            tabIndex={-1}
            onClick={() => setState('editing')}
          >
            Rename
          </button>
          <button
            type="button"
            role="menuitem"
            className="plus-menu-item"
            tabIndex={-1}
            onClick={() => {
              close()
              onAll()
            }}
          >
            {all}
          </button>
        </div>
      )}
    </div>
  )
}

interface FieldProperties extends Pick<Properties, 'title' | 'onRename'> {
  readonly onEnd: (byKey: boolean) => void
}

function TitleField({ title, onRename, onEnd }: FieldProperties) {
  const [text, setText] = useState(title)
  // The field also loses the focus by going away.
  const ended = useRef(false)
  const end = (key?: 'Enter' | 'Escape') => {
    if (ended.current) return
    // Enter and Escape lead to removing the field, and its blur would otherwise end the editing a
    // second time, after Escape with the very rename it was to prevent.
    ended.current = true
    onEnd(!!key)
    const name = text.trim()
    // From "Poster", the text " Flyer " gives "Flyer", while blanks or an unchanged name give
    // nothing.
    if (key !== 'Escape' && name && name !== title) onRename(name)
  }
  return (
    <input
      className="chat-topbar-input field"
      aria-label="Chat name"
      maxLength={longestTitle}
      // biome-ignore lint/a11y/noAutofocus: the person has just asked to type here
      autoFocus
      onFocus={({ target }) => target.select()}
      value={text}
      onChange={({ target }) => setText(target.value)}
      onBlur={() => end()}
      onKeyDown={(event) => {
        // Enter also confirms a word in an input method, which must not end the editing.
        if (event.nativeEvent.isComposing || (event.key !== 'Enter' && event.key !== 'Escape')) return
        event.preventDefault()
        event.stopPropagation()
        end(event.key)
      }}
    />
  )
}
