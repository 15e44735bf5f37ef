/*
 * Sums up the current model and mode on a picker's trigger and opens the panel in which both can
 * be changed. The same properties feed the trigger and the panel, so the two agree, and the panel
 * also receives the picker's `close`.
 */
import { effortModes, matchEffortMode, providerName } from 'renderer/rules'
import { ProviderMark } from '../marks/ProviderMark'
import { Picker } from '../menus/Picker'
import { AgentsPanel, type AgentsProperties } from './AgentsPanel'
import './pickers.css'

/** The agent's model and how hard it thinks. */
export function AgentPicker(properties: AgentsProperties) {
  const { label, content } = agentTrigger(properties)
  return (
    <Picker
      label={`Model and mode: ${label}`}
      title="Model and mode"
      className="picker-trigger agent-trigger"
      trigger={content}
      menuLabel="Model and mode"
      menuClassName="is-agents"
      panel={(close) => <AgentsPanel {...properties} close={close} />}
    />
  )
}

/**
 * A known model wins over `pending`. With just a pending provider, its name stands in for the
 * model's and the state reads as connecting; a `value` that matches no model and has nothing
 * pending counts as no agent.
 */
function agentTrigger({ models, value, pending, effort }: AgentsProperties) {
  const model = models.find(({ key }) => key === value)
  const provider = model?.provider ?? pending
  if (!provider) return { label: 'no agent', content: <span className="picker-value">Choose an agent</span> }
  const name = model?.label ?? providerName(provider)
  const state = model ? effortModes[matchEffortMode(effort, model.effortLevels)].label : 'Connecting…'
  return {
    label: `${name}, ${model ? state : 'connecting'}`,
    content: (
      <>
        <ProviderMark provider={provider} />
        <span className="picker-value">{name}</span>
        <span className="picker-secondary">{state}</span>
      </>
    ),
  }
}
