/*
 * Shows a flow's settings as groups of selects, marks those that differ from the setup's file, and
 * offers to reset them or to copy them as JSON. The settings themselves are held by the parent:
 * they come in with `flow`, `changes` and `file`, and a choice goes out through `onChange`. The
 * text about the last copy is the card's one piece of state.
 */
import { itemAt } from 'basics/lists'
import {
  type FlowSettingGroup,
  type FlowSettingKey,
  type FlowSettingOption,
  type FlowSettings,
  type FlowSettingValue,
  flowChoice,
  flowSettingGroups,
  flowSettingOptions,
  flowSettingValue,
  serializeFlowSettings,
} from 'configurations'
import { useState } from 'react'
import { countLabel } from 'renderer/rules'
import { PreviewOnlyBadge } from '../flow/player/FlowPlayer'
import type { AppliedDraft } from './flowDrafts'
import './flow-settings.css'

interface Properties extends Pick<AppliedDraft, 'flow' | 'changes' | 'dropped'> {
  /** What the setup's file says. */
  readonly file: FlowSettings
  /** All of them without it. */
  readonly groups?: readonly FlowSettingGroup[]
  readonly onChange: (key: FlowSettingKey, value: FlowSettingValue) => void
  readonly onReset: () => void
}

/** The settings of a setup's flow, to try out. What is found good goes into the setup's file by hand. */
export function FlowSettingsCard({ file, flow, changes, dropped, groups, onChange, onReset }: Properties) {
  const [copied, setCopied] = useState('')
  const copy = async () => {
    try {
      // The whole flow with the draft in it, not just the changes. A browser that refuses access
      // to the clipboard rejects this, which the footer then tells.
      await navigator.clipboard.writeText(serializeFlowSettings(flow))
      setCopied('Copied')
    } catch {
      setCopied("Couldn't copy")
    }
  }
  // A setting belongs to the group named before the dot in its key, so `reviews.images` goes under
  // the group `reviews`. The dot is part of the comparison; without it a group would also take the
  // settings of another whose name merely begins alike.
  return (
    <aside className="flow-settings flow-card" aria-label="Flow settings">
      <div className="flow-settings-groups flow-panel scrolls">
        {flowSettingGroups
          .filter(({ id }) => !groups || groups.includes(id))
          .map(({ id, label }) => (
            <fieldset key={id}>
              <legend>{label}</legend>
              {flowSettingOptions
                .filter(({ key }) => key.startsWith(`${id}.`))
                .map((option) => (
                  <FlowSetting
                    key={option.key}
                    option={option}
                    value={flowSettingValue(flow, option.key)}
                    fileValue={changes.includes(option.key) ? flowSettingValue(file, option.key) : undefined}
                    onChange={(value) => onChange(option.key, value)}
                  />
                ))}
            </fieldset>
          ))}
        {dropped.length > 0 && (
          <p className="notice is-waiting flow-dropped">Left out of the draft, unknown here: {dropped.join(', ')}</p>
        )}
      </div>
      <footer className="flow-settings-footer">
        <span className="small muted">
          {changes.length > 0 ? `Draft · ${countLabel(changes.length, 'change')}` : 'Matches the file'}
        </span>
        <span role="status" className="small muted">
          {copied}
        </span>
        <button type="button" className="quiet is-small" disabled={changes.length === 0} onClick={onReset}>
          Reset
        </button>
        <button type="button" className="button is-small" onClick={copy}>
          Copy JSON
        </button>
      </footer>
    </aside>
  )
}

interface SettingProperties {
  readonly option: FlowSettingOption
  readonly value: FlowSettingValue
  /** Where the draft says something else. */
  readonly fileValue: FlowSettingValue | undefined
  readonly onChange: (value: FlowSettingValue) => void
}

/**
 * `fileValue` doubles as the mark of a change. It is compared with `undefined` rather than tested
 * for truth, because a file value of `false` or 0 is one to show too. Turning `false` into
 * `undefined` for `data-changed` leaves the attribute out, where React would otherwise write it as
 * the text "false".
 */
function FlowSetting({ option: { key, label, options }, value, fileValue, onChange }: SettingProperties) {
  const chosen = flowChoice(key, value)
  // A select hands back text, while values may be booleans or numbers, so the options go by their
  // place: the text "1" becomes the number 1, and the value of the option at that place is what
  // gets reported.
  const choose = (place: number) => onChange(itemAt(options, place).value)
  return (
    <label className="flow-setting" data-changed={fileValue !== undefined || undefined}>
      <span>{label}</span>
      {chosen?.previewOnly && <PreviewOnlyBadge />}
      <select
        className="field"
        aria-label={label}
        value={options.findIndex((each) => each.value === value)}
        onChange={({ target }) => choose(Number(target.value))}
      >
        {options.map((each, index) => (
          <option key={each.label} value={index}>
            {each.label}
            {each.previewOnly && ' · preview only'}
          </option>
        ))}
      </select>
      {fileValue !== undefined && (
        <small className="muted">
          File: {flowChoice(key, fileValue)?.label} · Draft: {chosen?.label}
        </small>
      )}
    </label>
  )
}
