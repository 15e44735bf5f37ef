/*
 * Lets a person look through providers, choose a model and set its mode, in three zones side by
 * side in the markup. Which provider is looked at is local state, while the chosen model and the
 * effort belong to the caller and change through its callbacks. Looking at another provider
 * therefore chooses nothing, and the modes keep belonging to the chosen model even when its
 * provider isn't the one shown. A provider without models gets a way to connect in place of a
 * list.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { itemAt } from 'basics/lists'
import { type KeyboardEvent, useId, useRef, useState } from 'react'
import type { ModelEntry, ProviderConnection } from 'renderer/bridge'
import {
  availableEffortModes,
  type EffortMode,
  effortModeLine,
  effortModes,
  effortModeTitle,
  keepEffortMode,
  matchEffortMode,
  type ProviderEntry,
  providerEntries,
} from 'renderer/rules'
import { ProviderMark } from '../marks/ProviderMark'
import { agentZoneKey } from './agentZones'

export interface AgentsProperties {
  readonly models: readonly ModelEntry[]
  readonly connections: Readonly<Record<string, ProviderConnection>>
  /** The chosen model's key. */
  readonly value: string | null | undefined
  /** A provider that is still connecting and will bring the chosen model. */
  readonly pending?: string | null
  /** The agent works, and a turn keeps its model. */
  readonly modelDisabled?: boolean
  readonly onModel: (key: string) => void
  readonly effort: string | null | undefined
  readonly onEffort: (mode: EffortMode) => void
  readonly onConnect: (provider: string) => void
}

/** Providers, the models of the one that is looked at, and the modes of the chosen model. */
export function AgentsPanel({ close, ...properties }: AgentsProperties & { readonly close: () => void }) {
  const { models, connections, value, pending } = properties
  const panel = useRef<HTMLDivElement>(null)
  const providers = providerEntries(models, connections)
  const first = itemAt(providers, 0)
  const chosen = models.find(({ key }) => key === value)
  // Begins at the chosen model's provider, else at the one still connecting, else at the first.
  // This is an initial value only: a later change of `value` doesn't move the view.
  const [shownId, setShownId] = useState(chosen?.provider ?? pending ?? first.id)
  // The provider looked at can drop out of the list while the panel is open; the first one then
  // takes its place.
  const shown = providers.find(({ id }) => id === shownId) ?? first

  // Prevents the browser's own action just for keys that `agentZoneKey` reports as handled. The
  // event goes on bubbling either way, which is how Escape reaches the surrounding panel.
  const handleKey = (event: KeyboardEvent) => {
    if (panel.current && agentZoneKey(event, panel.current)) event.preventDefault()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the lists inside
    <div className="agents" ref={panel} onKeyDown={handleKey}>
      <div className="agents-zone" data-zone="providers" role="listbox" aria-label="Providers">
        {providers.map(({ id, name, state }) => (
          <button
            key={id}
            type="button"
            role="option"
            className="agents-option"
            aria-selected={id === shown.id}
            data-initial-focus={!chosen && id === shown.id ? '' : undefined}
            onClick={() => setShownId(id)}
            // The keys show a provider by moving to it.
            onFocus={() => setShownId(id)}
          >
            <ProviderMark provider={id} />
            <span className="agents-text">
              {name}
              <small>{state}</small>
            </span>
          </button>
        ))}
      </div>
      <div className="agents-zone" data-zone="models">
        {shown.models.length > 0 ? (
          <Models {...properties} provider={shown} />
        ) : (
          <NoModels
            provider={shown}
            onConnect={() => {
              // Closing comes first because it moves the focus to the trigger; afterwards it would
              // take the focus from whatever `onConnect` opens.
              close()
              properties.onConnect(shown.id)
            }}
          />
        )}
      </div>
      {chosen && <Modes {...properties} model={chosen} />}
    </div>
  )
}

/**
 * Lists one provider's models. While `modelDisabled` holds, the other rows are marked with
 * `aria-disabled` instead of `disabled`, so they can still take the focus, and `choose` is what
 * refuses them.
 */
function Models({
  provider,
  value,
  modelDisabled,
  onModel,
  effort,
  onEffort,
}: AgentsProperties & { readonly provider: ProviderEntry }) {
  // Pressing the model already chosen does nothing. Otherwise the model is reported first and the
  // effort after it, since the effort is fitted to the levels of the new model.
  const choose = (model: ModelEntry) => {
    if (modelDisabled || model.key === value) return
    onModel(model.key)
    const kept = keepEffortMode(effort, model.effortLevels)
    // Reported only when it differs, so a model that can keep the current effort causes a single
    // change.
    if (kept !== effort) onEffort(kept)
  }
  return (
    <>
      <div role="listbox" aria-label={`${provider.name} models`}>
        {provider.models.map((model) => {
          // The chosen row carries the mark for the first focus. When no model is chosen, the
          // shown provider's row carries it instead.
          const chosen = model.key === value
          return (
            <button
              key={model.key}
              type="button"
              role="option"
              className="agents-option"
              aria-selected={chosen}
              aria-disabled={(modelDisabled && !chosen) || undefined}
              data-initial-focus={chosen ? '' : undefined}
              onClick={() => choose(model)}
            >
              <span className="agents-text">
                {model.label}
                {model.description && <small>{model.description}</small>}
              </span>
              {chosen && <CheckIcon size={14} weight="bold" />}
            </button>
          )
        })}
      </div>
      {modelDisabled && <p className="agents-note">Model changes after this turn.</p>}
    </>
  )
}

function NoModels({ provider, onConnect }: { readonly provider: ProviderEntry; readonly onConnect: () => void }) {
  const { note, action } = waysToModels(provider)
  return (
    <>
      <p className="agents-note">{note}</p>
      <button type="button" className="button is-small" onClick={onConnect}>
        {action}
      </button>
    </>
  )
}

/**
 * Words the note and the button for a provider without models. The button's text looks at the id
 * before the state, the note at the state before the id: a provider with its own sign-in that is
 * still connecting says so in the note, yet keeps its sign-in button. For others, a connected or
 * pending one offers the settings, and the rest offer to connect.
 */
function waysToModels({ id, name, connected, pending }: ProviderEntry): { note: string; action: string } {
  const action = id === 'brisel' ? 'Sign in to Brisel' : connected || pending ? 'Open Settings' : 'Connect'
  if (connected) return { note: `${name} lists no models.`, action }
  if (pending) return { note: `${name} is connecting. Its models appear here when it is ready.`, action }
  if (id === 'brisel') return { note: 'Sign in to your Brisel account to use its models.', action }
  return { note: `Connect ${name} in Settings to use its models.`, action }
}

/**
 * Offers the modes of the chosen model, or plain text when there is no more than one to pick. A
 * press is compared with the raw `effort`, not with the matched `current`, so a mode that is
 * merely shown as selected can still be reported and stored.
 */
function Modes({ model, effort, onEffort }: AgentsProperties & { readonly model: ModelEntry }) {
  const heading = useId()
  const offered = availableEffortModes(model.effortLevels)
  // The stored effort need not be the name of a mode, so it is matched against the model's levels
  // to find the one to mark.
  const current = matchEffortMode(effort, model.effortLevels)
  return (
    <div className="agents-zone agents-modes" data-zone="modes">
      <h3 id={heading}>Mode for {model.label}</h3>
      {offered.length > 1 ? (
        <div role="listbox" aria-labelledby={heading} aria-orientation="horizontal">
          {offered.map((mode) => (
            <button
              key={mode}
              type="button"
              role="option"
              className="agents-mode"
              data-mode={mode}
              aria-selected={mode === current}
              title={effortModeTitle(mode, model.provider)}
              onClick={() => mode !== effort && onEffort(mode)}
            >
              {effortModes[mode].label}
            </button>
          ))}
        </div>
      ) : (
        <p>{effortModes[current].label}</p>
      )}
      {!!model.effortLevels?.length && <p className="agents-note">{effortModeLine(current, model.provider)}</p>}
    </div>
  )
}
