/*
 * Shows the pages of a deck as pictures in a dialog over the whole document, one at a time. The
 * pictures are exported in the background, beginning with the slide in view, and are kept as
 * object URLs until the deck changes or the dialog goes. Keys, clicks and the close button change
 * one index or end the presentation. Full screen and focus are taken when the dialog appears and
 * given back when it goes. Leaving full screen from outside also calls `onClose`, so the owner is
 * expected to remove the dialog then.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { clamp } from 'basics/numbers'
import { useSteadyValue } from 'basics/react'
import type { BlockId } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type KeyboardEvent, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { exportBlockFrozen } from '../canvas/pictures/frozenFrame'
import type { EditorController } from '../controller/EditorController'
import { thumbnailOptions } from '../previews/thumbnails/thumbnailOptions'
import './presentation.css'

interface Properties {
  readonly controller: EditorController
  readonly pages: readonly BlockId[]
  /** The slide to begin with. */
  readonly start?: BlockId
  onClose(): void
}

/**
 * Each entry computes the wanted index and may go past either end, since `goTo` clamps it: on the
 * last of three slides, ArrowRight gives 3 and the index stays 2.
 */
const keys: Readonly<Record<string, (index: number, last: number) => number>> = {
  ...Object.fromEntries(
    ['ArrowRight', 'ArrowDown', 'PageDown', ' ', 'Enter'].map((key) => [key, (at: number) => at + 1]),
  ),
  ...Object.fromEntries(['ArrowLeft', 'ArrowUp', 'PageUp', 'Backspace'].map((key) => [key, (at: number) => at - 1])),
  Home: () => 0,
  End: (_, last) => last,
}

/** The slides one by one, as large as the screen. */
export function Presentation({ controller, pages, start, onClose }: Properties) {
  const dialog = useRef<HTMLDivElement>(null)
  // A start page that isn't in the deck has the index -1, which becomes the first slide.
  const [wanted, setIndex] = useState(start === undefined ? 0 : Math.max(0, pages.indexOf(start)))
  // Another version of the deck may have come meanwhile, with fewer slides.
  const index = Math.min(wanted, pages.length - 1)
  const pictures = useSlidePictures(controller, pages, index)
  useFullScreen(dialog, onClose)
  const goTo = (next: number) => setIndex(clamp(next, 0, pages.length - 1))

  // Every key is kept from the handlers further up, even one that does nothing here, so that the
  // editor behind doesn't act on it.
  const takeKey = (event: KeyboardEvent) => {
    event.stopPropagation()
    const move = keys[event.key]
    if (!move && event.key !== 'Escape') return
    // The button for the end is pressed by the same keys.
    if (event.target instanceof HTMLButtonElement && [' ', 'Enter'].includes(event.key)) return
    // Reached just by keys that are used here; without it the space bar or the arrows could scroll
    // as well.
    event.preventDefault()
    if (move) goTo(move(index, pages.length - 1))
    else onClose()
  }
  // There is no page in an empty deck, and no picture before its export is done or after it
  // failed. In these cases the loading text is seen.
  const page = pages[index]
  const picture = page !== undefined && pictures.get(page)
  return createPortal(
    <div
      ref={dialog}
      className="brisel-presentation"
      role="dialog"
      aria-modal="true"
      aria-label="Presentation"
      tabIndex={-1}
      onKeyDown={takeKey}
      // A press is for the next slide, not for the window's upper edge.
      onPointerDown={(event) => event.stopPropagation()}
      onClick={() => goTo(index + 1)}
    >
      {picture ? (
        <img src={picture} alt={`Slide ${index + 1}`} draggable={false} />
      ) : (
        <div className="brisel-presentation-loading" role="status">
          Preparing slide…
        </div>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only keeps clicks from going on */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: only keeps clicks from going on */}
      <div className="brisel-presentation-controls" onClick={(event) => event.stopPropagation()}>
        <span aria-live="polite">
          {index + 1} / {pages.length}
        </span>
        <button type="button" aria-label="End presentation" title="End presentation (Esc)" onClick={onClose}>
          <XIcon size={16} />
        </button>
      </div>
    </div>,
    document.body,
  )
}

/** Draws the slides one after the other, the one in view first. */
function useSlidePictures(controller: EditorController, pages: readonly BlockId[], first: number) {
  const [pictures, setPictures] = useState<ReadonlyMap<BlockId, string>>(new Map())
  const deck = useSteadyValue(pages)
  // Reads the current index without making it a dependency, so that going to another slide doesn't
  // throw the pictures away and start again. With four pages and the third in view the order is 3,
  // 4, 1, 2.
  const inOrder = useEffectEvent(() => [...pages.slice(first), ...pages.slice(0, first)])
  useEffect(() => {
    const { engine, noteRendering } = controller
    // The URLs are also listed outside the state, so that the cleanup can reach each of them,
    // including one that a later picture of the same page replaced.
    const made: string[] = []
    let isOver = false
    const order = inOrder()
    const drawAll = async () => {
      for (const page of order) {
        const options = thumbnailOptions(engine.block, page, 1920)
        if (!options) continue
        const onPicture = (picture: Blob) => {
          // A picture that arrives after the cleanup must not become a URL, since nothing would
          // revoke it any more.
          if (isOver) return
          const url = URL.createObjectURL(picture)
          made.push(url)
          // A new map is made because React compares by identity, and it is made from the former
          // one so that pictures set before the next drawing aren't lost.
          setPictures((former) => new Map(former).set(page, url))
        }
        // One export is awaited before the next begins. A failed one is passed over, and the
        // slides after it are still drawn.
        await exportBlockFrozen(engine, page, options, { during: noteRendering, onPicture }).catch(() => {})
        if (isOver) return
      }
    }
    void drawAll()
    return () => {
      // Set before the URLs are revoked, so that the loop stops after the export under way and
      // adds nothing to the list.
      isOver = true
      for (const url of made) URL.revokeObjectURL(url)
      setPictures(new Map())
    }
  }, [controller, deck])
  return pictures
}

/** Whoever leaves the full screen by the system's own keys leaves the presentation. */
function useFullScreen(element: RefObject<HTMLElement | null>, onClose: () => void): void {
  // Holds the latest callback, so that a new `onClose` doesn't run the effect again, which would
  // leave the full screen and ask for it anew.
  const close = useRef(onClose)
  close.current = onClose
  useEffect(() => {
    const { current } = element
    // Has to be read before the dialog takes the focus, or there would be nothing to return to.
    const focusBefore = getDeepActiveElement()
    current?.focus()
    // The request can be refused; the presentation then goes on in the window.
    current?.requestFullscreen().catch(() => {})
    const follow = () => {
      // The event also comes when full screen begins, and then an element is set; just its absence
      // means that it was left.
      if (!document.fullscreenElement) close.current()
    }
    document.addEventListener('fullscreenchange', follow)
    return () => {
      // The listener goes first, so that leaving full screen in the next step doesn't call
      // `onClose` again.
      document.removeEventListener('fullscreenchange', follow)
      if (document.fullscreenElement === current) document.exitFullscreen().catch(() => {})
      if (focusBefore instanceof HTMLElement) focusBefore.focus()
    }
  }, [element])
}
