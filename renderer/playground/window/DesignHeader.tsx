/*
 * Draws the title of the shown design with two sets of controls that depend on the view. During a
 * replay there is a badge for where its steps come from and a choice of working mode; otherwise a
 * Refresh button takes that place. The view itself is switched through the methods of `shown`,
 * while the mode and the refresh go to the caller. Both choices are drawn by the same small group
 * of buttons.
 */
import type { DesignMode } from 'renderer/bridge'
import type { ShownDesign } from '../replay/useShownDesign'

/**
 * Looked up by the replay's `source`, so a new source needs its label here.
 */
const replaySourceLabels = {
  steps: 'Exact steps · app log',
  diagnostics: 'Exact steps · MCP log',
  timeline: 'Tool order only',
}

interface Properties {
  readonly shown: ShownDesign
  readonly mode: DesignMode
  readonly onMode: (mode: DesignMode) => void
  readonly onRefresh: () => void
}

/** The design that the agent explorer is about, and the ways to look at it. */
export function DesignHeader({ shown, mode, onMode, onRefresh }: Properties) {
  const { design, view, replay, isReplayable } = shown
  // With no design there is nothing to name or switch, so the whole header stays away.
  if (!design) return null
  const isReplay = view === 'replay'
  return (
    <header className="flow-source">
      <h2 className="truncate">{design.title}</h2>
      {isReplay && replay && <span className="badge">{replaySourceLabels[replay.source]}</span>}
      <span className="flow-source-ways">
        {isReplay ? (
          <Choices
            label="Working mode"
            value={mode}
            options={[
              { id: 'manual', label: 'Manual' },
              { id: 'auto', label: 'Approve for me' },
            ]}
            onChoose={onMode}
          />
        ) : (
          <button type="button" className="quiet is-small" onClick={onRefresh}>
            Refresh
          </button>
        )}
        <Choices
          label="Design view"
          value={view}
          options={[
            { id: 'steps', label: 'Steps' },
            {
              id: 'replay',
              label: 'Replay in editor',
              obstacle: isReplayable ? undefined : 'This design has no agent steps to replay.',
            },
          ]}
          onChoose={(chosen) => (chosen === 'replay' ? shown.openReplay() : shown.showSteps())}
        />
      </span>
    </header>
  )
}

/**
 * `Id` ties the value, the options and the handler together, so `onChoose` can only be given one
 * of the ids on offer.
 */
interface ChoicesProperties<Id extends string> {
  readonly label: string
  readonly value: Id
  readonly options: readonly {
    readonly id: Id
    readonly label: string
    /** Why it can't be chosen. */
    readonly obstacle?: string
  }[]
  readonly onChoose: (id: Id) => void
}

/**
 * An option is disabled as soon as its obstacle is defined, and the same text becomes its tooltip.
 * Choosing the pressed option again still calls `onChoose`.
 */
const Choices = <Id extends string>({ label, value, options, onChoose }: ChoicesProperties<Id>) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset can't lie in a row with others in every engine
  <span className="flow-choices" role="group" aria-label={label}>
    {options.map(({ id, label: name, obstacle }) => (
      <button
        key={id}
        type="button"
        aria-pressed={id === value}
        disabled={obstacle !== undefined}
        title={obstacle}
        onClick={() => onChoose(id)}
      >
        {name}
      </button>
    ))}
  </span>
)
