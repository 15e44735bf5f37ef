/*
 * Shows the result of a quality check as a card that can be folded when it has axes. The scores
 * are tallied on each draw; folded, the card gives the tally as one line, and opened it gives the
 * summary, a row for each axis and the tally as a table. Whether it is open is the only state. The
 * memo compares the card by content, so an equal card that arrives as a new object causes no new
 * draw.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { SealCheckIcon } from '@phosphor-icons/react/dist/csr/SealCheck'
import { SealWarningIcon } from '@phosphor-icons/react/dist/csr/SealWarning'
import { dequal } from 'dequal'
import { memo, useId, useState } from 'react'
import type { ScoreAxis, TimelineItem } from 'renderer/bridge'
import { axisName, goodScore, isScored, shownScore, type Tally, tallyScores } from './scores'
import '../cards/cards.css'
import './scorecard.css'

/** How a finished design did in the quality check. */
export const Scorecard = memo(function Scorecard({ card }: { card: Extract<TimelineItem, { type: 'scorecard' }> }) {
  const [expanded, setExpanded] = useState(false)
  const titleId = useId()
  // Any verdict other than "pass" is drawn as "Needs work".
  const passed = card.verdict === 'pass'
  const axes = card.axes ?? []
  // Null when there are no axes or none has a score. The line and the table are then left out,
  // though the axes themselves can still be listed as "N/A".
  const tally = tallyScores(axes)
  const hasAxes = axes.length > 0
  // Without axes there is nothing to unfold: the card has no toggle, is never compact, and shows
  // its summary straight away.
  const compact = hasAxes && !expanded
  const status = passed ? 'Passed' : 'Needs work'
  // Made once and placed either inside the toggle or alone in the header, depending on whether
  // there are axes.
  const badge = <span className="scorecard-badge chat-card-status">{status}</span>
  const Seal = passed ? SealCheckIcon : SealWarningIcon

  return (
    <section
      className={`scorecard chat-card ${passed ? 'is-pass' : 'is-fail'}${compact ? ' is-compact' : ''}`}
      aria-labelledby={titleId}
    >
      <header className="chat-card-header">
        {compact && <Seal className="scorecard-seal" size={18} weight="fill" aria-hidden />}
        <h2 className="chat-card-title" id={titleId}>
          Quality check
        </h2>
        {hasAxes ? (
          <button
            type="button"
            className="scorecard-toggle"
            aria-expanded={expanded}
            aria-label={`${status}: ${expanded ? 'hide' : 'show'} the scores`}
            onClick={() => setExpanded(!expanded)}
          >
            {badge}
            <CaretDownIcon size={12} weight="bold" />
          </button>
        ) : (
          badge
        )}
      </header>
      {compact ? (
        tally && <TallyLine tally={tally} />
      ) : (
        <>
          {(card.summary || !hasAxes) && <p className="scorecard-summary">{card.summary || plainSummary(passed)}</p>}
          {hasAxes && (
            <ul className="scorecard-axes">
              {axes.map((entry, index) => (
                <ScorecardAxis key={index} entry={entry} />
              ))}
            </ul>
          )}
          {tally && <TallyTable tally={tally} passed={passed} />}
        </>
      )}
    </section>
  )
}, dequal)

/**
 * Stands in for a missing or empty summary, but only on a card without axes. With axes, the opened
 * card just leaves the paragraph out.
 */
const plainSummary = (passed: boolean): string =>
  passed ? 'The design passed its quality check.' : 'The design needs more work to pass its quality check.'

/**
 * One axis with its score, bar and optional note. The visible "7.5 / 10" is hidden from screen
 * readers, which get "7.5 out of 10" instead.
 */
function ScorecardAxis({ entry }: { entry: ScoreAxis }) {
  // Null marks an axis that doesn't apply, which is different from a score of 0: it reads "N/A",
  // though the bar is empty in both cases. A shown score of 7.5 fills the bar to 75%.
  const shown = isScored(entry) ? shownScore(entry.score) : null
  // Compares the raw score, not the shown one. The two agree, because `shownScore` keeps 7.9 at
  // 7.5 rather than letting it read as 8 in a low row.
  const state = !isScored(entry) ? 'is-na' : entry.score >= goodScore ? 'is-good' : 'is-low'
  return (
    <li className={`scorecard-axis ${state}`}>
      <span className="scorecard-axis-name">{axisName(entry.axis)}</span>
      <span className="scorecard-axis-score">
        <span aria-hidden>{shown === null ? 'N/A' : `${shown} / 10`}</span>
        <span className="visually-hidden">{shown === null ? 'Not applicable' : ` ${shown} out of 10`}</span>
      </span>
      <span className="scorecard-bar" aria-hidden>
        <span style={{ width: `${(shown ?? 0) * 10}%` }} />
      </span>
      {entry.note && <p className="scorecard-axis-note">{entry.note}</p>}
    </li>
  )
}

/**
 * The folded form. For scores of 6, 6 and 9 the meter has two low marks and a good one, and screen
 * readers hear "1 of 3 checks at 8 or more".
 */
function TallyLine({ tally: { scored, good, lowest } }: { tally: Tally }) {
  return (
    <div className="scorecard-line">
      <span className="scorecard-meter" aria-hidden>
        {scored.map(({ score }, index) => (
          <span key={index} className={score >= goodScore ? 'is-good' : 'is-low'} />
        ))}
      </span>
      <span className="visually-hidden">{`${good} of ${scored.length} checks at 8 or more. `}</span>
      <span>
        Lowest: {axisName(lowest.axis)} {shownScore(lowest.score)}
      </span>
    </div>
  )
}

/**
 * The opened form of the same tally. The 8 in its label is written out, here as in the folded
 * line, so both texts must change together with `goodScore`.
 */
function TallyTable({ tally: { scored, good, lowest }, passed }: { tally: Tally; passed: boolean }) {
  return (
    <dl className="scorecard-tally">
      <div>
        <dt>Checks at 8 or more</dt>
        <dd>
          {good} of {scored.length}
        </dd>
      </div>
      <div>
        <dt>{passed ? 'Lowest' : 'Needs most work'}</dt>
        <dd>
          {axisName(lowest.axis)} {shownScore(lowest.score)} / 10
        </dd>
      </div>
    </dl>
  )
}
