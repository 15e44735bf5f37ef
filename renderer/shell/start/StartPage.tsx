import { useRef } from 'react'
import { createModes, nextPrompt } from 'renderer/conversation'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { BriefComposer } from './BriefComposer'
import { IdeaGallery } from './IdeaGallery'
import './start-page.css'

/** Where a design or a style begins. */
export function StartPage() {
  const { start, texts } = useStudio()
  const mode = useWatched(start.createMode)
  const brief = useRef<HTMLTextAreaElement>(null)
  const takeIdea = (prompt: string) => {
    texts.write(prompt)
    brief.current?.focus()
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
  return (
    <div className="start-modes" role="tablist" aria-label="What to create">
      {createModes.map((mode) => (
        <button
          key={mode}
          type="button"
          role="tab"
          className={mode === current ? 'active' : undefined}
          aria-selected={mode === current}
          onClick={() => createMode.set(mode)}
        >
          {mode}
        </button>
      ))}
    </div>
  )
}

const formats = ['PPT', 'Id', 'Ps', 'PDF']

function ExistingDesign() {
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
