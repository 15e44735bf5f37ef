/*
 * Lays out the start page and ties its parts together. The tabs set `start.createMode`, which
 * decides the heading and whether ideas or a hint for styles appear. The page owns the ref to the
 * brief's textarea and shares it with `BriefComposer`, so an idea chosen in the gallery can be
 * written straight into the field.
 */
import { inTurn } from 'basics/lists'
import { type KeyboardEvent, useRef } from 'react'
import { createModes, nextPrompt } from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { BriefComposer } from './BriefComposer'
import { IdeaGallery } from './IdeaGallery'
import './start-page.css'

/** Where a design or a style begins. */
export function StartPage() {
  const { start } = useStudio()
  const mode = useWatched(start.createMode)
  const brief = useRef<HTMLTextAreaElement>(null)
  const takeIdea = (prompt: string) => {
    // The order matters: `insertText` acts on the focused field and replaces its selection, so the
    // idea takes the place of the whole brief. It also fires an input event, through which the
    // composer's `onChange` stores the new text.
    brief.current?.focus()
    brief.current?.select()
    // As if it were typed, so that undo brings back what stood there.
    document.execCommand('insertText', false, prompt)
  }
  return (
    <div className="start-page scrolls">
      <h1>{nextPrompt(mode)}</h1>
      <ModeTabs />
      <BriefComposer field={brief} />
      {mode === 'Design' ? (
        <IdeaGallery onChoose={takeIdea} />
      ) : (
        <p className="start-hint">
          Paste your website, or attach guidelines, logos and fonts. Brisel extracts a style you can review and correct
          — it never invents what your sources don’t state.
        </p>
      )}
      <ExistingDesign />
    </div>
  )
}

function ModeTabs() {
  const { createMode } = useStudio().start
  const current = useWatched(createMode)
  const tabs = useRef<HTMLDivElement>(null)
  // Only the current tab can be reached with Tab, as the other has a `tabIndex` of -1. The arrow
  // keys are the way between them.
  const moveByKey = ({ key }: KeyboardEvent) => {
    if (key !== 'ArrowLeft' && key !== 'ArrowRight') return
    // With two of them, either way leads to the other one.
    const other = inTurn(createModes, createModes.indexOf(current) + 1)
    createMode.set(other)
    // Finds the button by its position, so the buttons must be drawn in the order of `createModes`
    // and be the only ones in the list. Focusing works before the next render, since a `tabIndex`
    // of -1 still allows it from code.
    tabs.current?.querySelectorAll('button')[createModes.indexOf(other)]?.focus()
  }
  return (
    <div className="start-modes" role="tablist" aria-label="What to create" ref={tabs} onKeyDown={moveByKey}>
      {createModes.map((mode) => (
        <button
          key={mode}
          type="button"
          role="tab"
          className={mode === current ? 'active' : undefined}
          aria-selected={mode === current}
          tabIndex={mode === current ? 0 : -1}
          onClick={() => createMode.set(mode)}
        >
          {mode}
        </button>
      ))}
    </div>
  )
}

/**
 * Decoration beside the import link, hidden from screen readers.
 */
const formats = ['PPT', 'Id', 'Ps', 'PDF']

function ExistingDesign() {
  // Uses the same `importDesign` as the composer's plus menu.
  const { opening } = useStudio()
  return (
    <p className="start-import">
      <span className="start-formats" aria-hidden="true">
        {formats.map((format) => (
          <span key={format}>{format}</span>
        ))}
      </span>
      Have a design already?{' '}
      <button type="button" className="link-button" onClick={opening.importDesign}>
        Bring it in
      </button>
    </p>
  )
}
