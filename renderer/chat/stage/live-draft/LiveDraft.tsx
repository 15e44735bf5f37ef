import { useSteadyValue } from 'basics/react'
import { type CSSProperties, Fragment, useMemo } from 'react'
import { headlineSize } from './draftHeadline'
import { draftModel, type PageSize } from './draftModel'
import './LiveDraft.css'

interface LiveDraftProps {
  /** The person's brief. */
  readonly prompt: string
  readonly page?: PageSize | null
  /** Leaves room for generated pictures below. */
  readonly compact: boolean
}

/** A mock page made from the brief alone, so that there is something to see before the agent has made anything. */
export function LiveDraft({ prompt, page, compact }: LiveDraftProps) {
  const size = useSteadyValue(page)
  const { headline, palette, ratio } = useMemo(() => draftModel(prompt, size), [prompt, size])
  const colors = {
    '--draft-ratio': ratio,
    '--draft-paper': palette.paper,
    '--draft-ink': palette.ink,
    '--draft-accent': palette.accent,
  } as CSSProperties
  return (
    <div className="live-draft" data-compact={compact} data-palette={palette.name} style={colors} aria-hidden>
      <div className="live-draft-page">
        <h3 className="live-draft-headline" style={{ fontSize: `${headlineSize(headline, ratio)}cqw` }}>
          {headline.split(' ').map((word, index) => (
            <Fragment key={index}>
              <span style={{ '--word': index } as CSSProperties}>{word}</span>{' '}
            </Fragment>
          ))}
        </h3>
        <div className="live-draft-image" />
        <div className="live-draft-line" />
        <div className="live-draft-line is-short" />
      </div>
    </div>
  )
}
