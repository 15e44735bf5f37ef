/*
 * Stores, per setup, the flow settings that are being tried out, and lays them over those of the
 * setup's file. What is read back counts as unknown data until `applyFlowDraft` has sorted it into
 * changes and dropped entries. Its `draft` holds the changes alone, so a draft built on that and
 * written again no longer carries the dropped ones.
 */
import { isRecord, parsedJson } from 'basics/records'
import {
  editorSetups,
  type FlowSettingKey,
  type FlowSettings,
  type FlowSettingValue,
  flowChoice,
  flowOption,
  flowSettingsForSetup,
  flowSettingValue,
  type SetupId,
  withFlowSetting,
} from 'configurations'
import { readStored, writeStored } from 'renderer/interface'

/** The flow settings that somebody tries out, by their keys, beside those of the setup's file. */
type FlowDraft = Readonly<Record<string, unknown>>

export interface AppliedDraft {
  readonly flow: FlowSettings
  /** What of the draft changes something. */
  readonly draft: Readonly<Partial<Record<FlowSettingKey, FlowSettingValue>>>
  readonly changes: readonly FlowSettingKey[]
  /** What is unknown here, as texts. */
  readonly dropped: readonly string[]
}

const flowDraftKey = (setup: SetupId) => `brisel.flowDraft.${setup}`

/**
 * Anything stored that isn't a record counts as an empty draft.
 */
export function readFlowDraft(setup: SetupId): FlowDraft {
  const draft = parsedJson(readStored(flowDraftKey(setup)) ?? '')
  return isRecord(draft) ? draft : {}
}

export const writeFlowDraft = (setup: SetupId, draft: FlowDraft): void =>
  writeStored(flowDraftKey(setup), Object.keys(draft).length > 0 ? JSON.stringify(draft) : null)

export const clearFlowDraft = (setup: SetupId): void => writeFlowDraft(setup, {})

export function applyFlowDraft(file: FlowSettings, draft: unknown): AppliedDraft {
  const changed: [FlowSettingKey, FlowSettingValue][] = []
  const dropped: string[] = []
  for (const [key, value] of Object.entries(isRecord(draft) ? draft : {})) {
    const option = flowOption(key)
    const choice = flowChoice(key, value)
    // An unknown key is named alone, a known one together with the value that isn't among its
    // choices: the text "3" for `imagery.count` gives `imagery.count: "3"`.
    if (!option) dropped.push(key)
    else if (!choice) dropped.push(`${key}: ${JSON.stringify(value)}`)
    else if (choice.value !== flowSettingValue(file, option.key)) changed.push([option.key, choice.value])
  }
  return {
    flow: changed.reduce((flow, [key, value]) => withFlowSetting(flow, key, value), file),
    draft: Object.fromEntries(changed),
    changes: changed.map(([key]) => key),
    dropped,
  }
}

/** Choosing what the file says takes the setting out of the draft. */
export function setDraftValue(
  file: FlowSettings,
  draft: FlowDraft,
  key: FlowSettingKey,
  value: FlowSettingValue,
): FlowDraft {
  // Builds a new draft either way and leaves the given one as it was.
  const { [key]: _, ...others } = draft
  return value === flowSettingValue(file, key) ? others : { ...draft, [key]: value }
}

/**
 * Judged by what the draft changes, not by whether one is stored: entries that equal the file, or
 * are unknown, don't count.
 */
const hasDraftChanges = (setup: SetupId): boolean =>
  applyFlowDraft(flowSettingsForSetup(setup), readFlowDraft(setup)).changes.length > 0

export const setupsWithDrafts = (): ReadonlySet<SetupId> =>
  new Set(editorSetups.map(({ id }) => id).filter(hasDraftChanges))
