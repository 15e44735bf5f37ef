/*
 * Asks the bridge once for figures over all stored designs and lays them out as totals, a model
 * table, pills and share bars. The outer component owns the request and its three states: reading,
 * failed and ready. Only a ready result reaches `Figures`, which works out the scales of its bars
 * and pills from it and keeps no state.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { type AgentOverviewResult, invoke } from 'renderer/bridge'
import { Totals } from '../figures/Totals'
import { formatWorkTime } from '../usage/formatSeconds'
import { usageNumberFormat } from '../usage/usageFormats'
import { ModelOverviewTable } from './ModelOverviewTable'
import { HeatPill, ShareBar } from './marks'
import './overview.css'

/** What the agents did in all stored designs together. */
export function AgentOverview() {
  // Undefined means that the answer is still awaited; 'failed' covers both a rejected call and an
  // answer of the wrong shape.
  const [overview, setOverview] = useState<AgentOverviewResult | 'failed'>()
  useEffect(() => {
    let isShown = true
    // An answer that comes after unmounting is dropped. The flag belongs to one run of the effect,
    // so if the effect runs again, the older request cannot overwrite the newer one.
    const take = (result: typeof overview) => isShown && setOverview(result)
    // Checking for the `models` array keeps `Figures` from reading a result that is missing or
    // malformed. Its other lists are not checked here, so they have to come along with `models`.
    invoke('agentOverview').then(
      (result) => take(Array.isArray(result?.models) ? result : 'failed'),
      () => take('failed'),
    )
    return () => {
      isShown = false
    }
  }, [])
  return (
    <section className="flow-card flow-agent-overview scrolls" role="tabpanel" aria-label="Agent overview">
      {overview && overview !== 'failed' ? (
        <Figures overview={overview} />
      ) : (
        <p role="status" className="muted">
          {overview ? 'The overview could not be read.' : 'Reading the designs…'}
        </p>
      )}
    </section>
  )
}

/**
 * Names, ids and image models serve as React keys in the lists below, so each must be unique
 * within its list.
 */
function Figures({ overview }: { readonly overview: AgentOverviewResult }) {
  const { checks, generations, images, jobs, jobsDone, models, phases, skills, tools } = overview
  // The first entry sets the full length of the bars, so `jobsDone` has to arrive with the largest
  // count first. With counts of 8, 4 and 2 the bars fill to 1, 0.5 and 0.25.
  const mostDone = jobsDone[0]?.count ?? 0
  // Tools and images need no such order, as their maximum is searched for. The leading 0 matters
  // for an empty list, where `Math.max()` alone would give -Infinity.
  const mostCalls = Math.max(0, ...tools.map(({ calls }) => calls))
  const mostImages = Math.max(0, ...images.map(({ count }) => count))
  // The sum of all phases is both the amount of work named in the note and the whole that each
  // phase is a share of.
  const worked = phases.reduce((sum, { ms }) => sum + ms, 0)
  return (
    <>
      <header>
        <h2>Overview</h2>
        <Totals
          totals={[
            ['designs', jobs],
            ['models', models.length],
            ['quality checks passed', `${checks.passed} of ${checks.total}`],
          ]}
        />
      </header>
      <Block
        title="Models"
        note="Time to result is the work from the first reply until the design first passed its quality check, without the waits for a review. The score is the mean of the axes of each design's final check."
      >
        <ModelOverviewTable models={models} />
      </Block>
      <div className="overview-columns">
        <Block
          title="Skills"
          note={`In every request. Further guidance was read ${usageNumberFormat.format(skills.reads)} times; which skill is not recorded.`}
        >
          {skills.always.map((name) => (
            <span key={name} className="overview-pill overview-always">
              {name}
            </span>
          ))}
        </Block>
        <Block
          title="Tools"
          note={
            tools.length > 0
              ? `Calls in the ${overview.toolJobs} designs that have a step log, shaded by how often each was called.`
              : 'No step log yet.'
          }
        >
          {tools.map(({ name, calls, failed }) => (
            <HeatPill
              key={name}
              name={name}
              count={calls}
              most={mostCalls}
              note={failed ? `${failed} failed` : undefined}
            />
          ))}
        </Block>
      </div>
      {generations.total > 0 && (
        <Block
          title="Generated images"
          note={
            images.length > 0
              ? `By image model, from the ${generations.counted} of ${generations.total} generations that recorded theirs.`
              : 'None has recorded its model yet.'
          }
        >
          {images.map(({ model, count }) => (
            <HeatPill key={model} name={model} count={count} most={mostImages} />
          ))}
        </Block>
      )}
      <div className="overview-columns">
        <Block title="Where the time goes" note={`All timed replies together, ${formatWorkTime(worked)} of work.`}>
          {phases.map(({ name, ms }) => {
            // With no timed work this yields 0 instead of NaN. A phase of 30 s in 120 s gives 0.25
            // and reads "25%". Each percentage is rounded by itself, so three equal phases read
            // 33% each and do not add up to 100.
            const share = worked > 0 ? ms / worked : 0
            return <ShareRow key={name} name={name} share={share} value={`${Math.round(share * 100)}%`} />
          })}
        </Block>
        <Block
          title="Jobs done"
          note={`${overview.defined - jobsDone.length} of ${overview.defined} defined jobs were never run; ${overview.unassigned} designs name no job.`}
        >
          {jobsDone.slice(0, 8).map(({ id, name, count }) => (
            <ShareRow key={id} name={name} share={mostDone > 0 ? count / mostDone : 0} value={count} />
          ))}
        </Block>
      </div>
    </>
  )
}

interface BlockProperties {
  readonly title: string
  readonly note: string
  readonly children: ReactNode
}

const Block = ({ title, note, children }: BlockProperties) => (
  <section className="overview-block">
    <h3>{title}</h3>
    <p className="muted small">{note}</p>
    <div>{children}</div>
  </section>
)

/**
 * `share` sets the bar and `value` is the text beside it. The two are independent: time rows show
 * the share as a percentage, while job rows show a plain count next to a bar relative to the first
 * job.
 */
interface ShareRowProperties {
  readonly name: string
  readonly share: number
  readonly value: number | string
}

const ShareRow = ({ name, share, value }: ShareRowProperties) => (
  <div className="overview-share">
    <span className="truncate">{name}</span>
    <ShareBar share={share} />
    <span className="tabular">{value}</span>
  </div>
)
