/*
 * Lists the trials of the host under the update channel, each with a switch and, if it has a
 * value, a size field. A row never changes its record: it describes the change, the section adds
 * the id and sends it, and the list in the answer is drawn. One busy flag holds for all trials, so
 * a second change has to wait for the first.
 */
import { ArrowCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowCounterClockwise'
import type { MouseEvent, ReactNode } from 'react'
import type { Experiment, PayloadOf } from 'renderer/bridge'
import { Group, GroupError, Row, SwitchRow } from '../parts/SettingsParts'
import { useHostState } from '../parts/useHostState'
import { ByteSizeInput } from './ByteSizeInput'
import { type UpdateChannelCall, UpdateChannelRow } from './UpdateChannelRow'
import './advanced.css'

/**
 * Answers a change with the whole list as well, which then replaces the one shown.
 */
export type ExperimentsCall = (request: PayloadOf<'experiments'>) => Promise<readonly Experiment[]>

interface Properties {
  readonly invoke: ExperimentsCall
  readonly updateChannel?: UpdateChannelCall
  /** Rows that belong here, too. */
  readonly children?: ReactNode
}

/**
 * Stands outside the component, so every render passes the same request object.
 */
const list: PayloadOf<'experiments'> = { op: 'list' }

/** What is still in the making, and how early the person gets it. */
export function ExperimentsSection({ invoke, updateChannel, children }: Properties) {
  // After a refusal the list is asked for again, so the rows return to what the host really has.
  // Until the first answer `experiments` is undefined, and neither rows nor "No experiments right
  // now." appear.
  const { state: experiments, error, busy, run } = useHostState(invoke, list, { reloadAfterRefusal: true })
  return (
    <Group>
      <UpdateChannelRow invoke={updateChannel} />
      <GroupError text={error} />
      {experiments?.length === 0 && <Row title="No experiments right now." />}
      {experiments?.map((experiment) => (
        <ExperimentRow
          key={experiment.id}
          experiment={experiment}
          busy={busy}
          onChange={(change) => run({ op: 'set', id: experiment.id, ...change })}
        />
      ))}
      {children}
    </Group>
  )
}

interface RowProperties {
  readonly experiment: Experiment
  readonly busy: boolean
  /**
   * The id is left out because the row's parent adds it.
   */
  readonly onChange: (change: Pick<Extract<PayloadOf<'experiments'>, { op: 'set' }>, 'state' | 'value'>) => void
}

function ExperimentRow({ experiment, busy, onChange }: RowProperties) {
  const { id, title, description, on, value, defaultValue } = experiment
  // A record without a state counts as one that was left at its default.
  const state = experiment.state ?? 'default'
  // Either difference is enough for Reset: with the state "default", a value of 1.5e9 against 2e9
  // still shows it.
  const isChanged = state !== 'default' || value !== defaultValue
  // The switch sends "enabled" or "disabled", never "default", so switching off and on again
  // leaves Reset in place. A new size sends the present state along and so does not alter it.
  // Reset sends no value, which leaves the size to the host.
  return (
    <SwitchRow
      className="experiment"
      title={title}
      tag="Experiment"
      description={
        <>
          {description} {/* biome-ignore lint/a11y/useKeyWithClickEvents: it only keeps the label from acting */}
          <code onClick={keepSwitch}>#{id}</code>
        </>
      }
      checked={on}
      onChange={(on) => onChange({ state: on ? 'enabled' : 'disabled' })}
      disabled={busy}
    >
      {value != null && (
        <ByteSizeInput experiment={experiment} disabled={busy} onChange={(value) => onChange({ state, value })} />
      )}
      {isChanged && (
        <button
          type="button"
          className="settings-reset quiet is-small"
          aria-label={`Reset ${title} to its default`}
          title={`Back to its default (${experiment.default ? 'on' : 'off'})`}
          disabled={busy}
          onClick={() => onChange({ state: 'default' })}
        >
          <ArrowCounterClockwiseIcon size={12} weight="bold" />
          Reset
        </button>
      )}
    </SwitchRow>
  )
}

/** The id is there to be copied, though it stands within the switch's label. */
const keepSwitch = (event: MouseEvent) => event.preventDefault()
