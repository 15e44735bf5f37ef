/*
 * Lays out what is recorded of one step: its times, results, pictures and place among the steps of
 * its turn. `StepActivity` unpacks the step and hands its activity record to small parts, which
 * leave out whatever has nothing to show. Which step is selected is not kept here: the arrow
 * buttons and the step list both call `onSelect` with the turn and a new index, and the owner
 * passes the new step back in. The one piece of local state is the picture opened at full size.
 */
import { clockTime } from 'basics/words'
import { useState } from 'react'
import { Figure } from '../figures/Figure'
import { formatSeconds } from '../usage/formatSeconds'
import type { StepActivityRecord, ViewerStep } from '../viewer/messages/viewerMessages'
import { FlowKindIcon } from './FlowKindIcon'
import { StepPictureViewer } from './StepPictureViewer'
import { TurnStepList } from './TurnStepList'

interface Properties {
  readonly step: ViewerStep
  /**
   * `index` counts from 0 within the steps of `turn`, unlike the number on screen, which is one
   * higher.
   */
  readonly onSelect: (turn: number, index: number) => void
}

/** What the agent did in one step. */
export function StepActivity({ step, onSelect }: Properties) {
  const { activity, label, ms, turn } = step
  // A step without an activity record has no index, neighbours or pictures to work with, so its
  // label and duration are all that is shown.
  if (!activity)
    return (
      <section className="flow-activity">
        <h3>{label}</h3>
        <dl>
          <Figure name="Duration" value={formatSeconds(ms)} />
        </dl>
      </section>
    )
  // `index` is this step's place in `steps`. The arrows are disabled at 0 and at `steps.length -
  // 1`, which keeps `onSelect` within the list: with 5 steps, index 4 reads "Step 5 of 5" and has
  // no next.
  const { index, steps, at, toolMs, cat, milestones, said, tool, notes } = activity
  return (
    <section className="flow-activity">
      <header className="flow-activity-head" data-kind={cat}>
        <FlowKindIcon kind={cat} />
        <h3>{label}</h3>
        <button
          type="button"
          className="icon-button"
          aria-label="Previous step"
          disabled={index === 0}
          onClick={() => onSelect(turn, index - 1)}
        >
          ‹
        </button>
        <button
          type="button"
          className="icon-button"
          aria-label="Next step"
          disabled={index === steps.length - 1}
          onClick={() => onSelect(turn, index + 1)}
        >
          ›
        </button>
      </header>
      <p className="small muted tabular">
        Step {index + 1} of {steps.length} · at {clockTime(at)} ·{' '}
        {toolMs === undefined ? 'duration not recorded' : formatSeconds(toolMs)}
      </p>
      <WorkShares activity={activity} />
      <WhatItDid activity={activity} />
      {said && (
        <fieldset>
          <legend>The agent said before it</legend>
          <p className="selectable">{said}</p>
        </fieldset>
      )}
      <StepPictures activity={activity} name={label} />
      <TurnStepList
        steps={steps}
        milestones={milestones}
        selected={index}
        onSelect={(chosen) => onSelect(turn, chosen)}
      />
      <details>
        <summary>Details</summary>
        <dl>
          <Figure
            name="Tool"
            value={
              <>
                <code>{tool}</code> at {clockTime(at)}
              </>
            }
          />
        </dl>
        {notes.map((note, place) => (
          <p key={place}>{note}</p>
        ))}
      </details>
    </section>
  )
}

interface PartProperties {
  readonly activity: StepActivityRecord
}

/**
 * Splits the time between model and tool. The parts of the bar grow by their milliseconds, so 3000
 * for the model and 1000 for the tool share the free space 3 to 1. A missing `toolMs` counts as 0
 * in the bar but reads "not recorded" below it, whereas a real 0 is formatted as a time. If both
 * are 0 there is nothing to divide and the bar is left out.
 */
function WorkShares({ activity: { modelMs, toolMs, cat } }: PartProperties) {
  const model = formatSeconds(modelMs)
  return (
    <fieldset data-kind={cat}>
      {modelMs + (toolMs ?? 0) > 0 && (
        <div
          className="flow-activity-bar"
          role="img"
          aria-label={`The model worked ${model}, the tool ran ${formatSeconds(toolMs ?? 0)}`}
        >
          {modelMs > 0 && <i data-part="model" style={{ flexGrow: modelMs }} />}
          {!!toolMs && <i data-part="tool" style={{ flexGrow: toolMs }} />}
        </div>
      )}
      <dl>
        <Figure name="Model worked" value={model} />
        <Figure name="Tool ran" value={toolMs === undefined ? 'not recorded' : formatSeconds(toolMs)} />
      </dl>
    </fieldset>
  )
}

/**
 * Shows the error first, then named values, then chips. Rows and chips are keyed by position, so
 * repeated names or texts do no harm.
 */
function WhatItDid({ activity: { error, rows, chips } }: PartProperties) {
  // Without this, a step with no error, rows or chips would leave a frame with just a legend in
  // it.
  if (!error && rows.length === 0 && chips.length === 0) return null
  return (
    <fieldset>
      <legend>What it did</legend>
      {error && (
        <p role="alert" className="notice is-error">
          {error}
        </p>
      )}
      {rows.length > 0 && (
        <dl>
          {rows.map(([name, value], place) => (
            <Figure key={place} name={name} value={value} />
          ))}
        </dl>
      )}
      {chips.length > 0 && (
        <ul className="flow-activity-chips">
          {chips.map((chip, place) => (
            <li key={place} className="badge">
              {chip}
            </li>
          ))}
        </ul>
      )}
    </fieldset>
  )
}

/**
 * The `preview` tool gets its own caption; pictures of other tools are described as the canvas
 * after the step.
 */
const shotCaption = (tool: string): string => (tool === 'preview' ? 'What the agent saw' : 'The canvas after this step')

function StepPictures({ activity: { pictures, tool }, name }: PartProperties & { readonly name: string }) {
  // The source of the opened picture, or `undefined` while the viewer is closed. The hook has to
  // stand before the early return below, since React needs the same hooks in the same order on
  // each render.
  const [opened, setOpened] = useState<string>()
  if (pictures.length === 0) return null
  return (
    <fieldset className="flow-activity-pictures">
      <legend>{shotCaption(tool)}</legend>
      {pictures.map((src) => (
        <button key={src} type="button" aria-label="Open the picture at full size" onClick={() => setOpened(src)}>
          <img src={src} alt="" />
        </button>
      ))}
      {opened && <StepPictureViewer src={opened} name={name} onClose={() => setOpened(undefined)} />}
    </fieldset>
  )
}
