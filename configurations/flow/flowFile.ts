/*
 * Translates flow settings between their typed form and the `flow` object of a configuration file.
 * Reading starts from the defaults and lays one checked entry after another over them; writing
 * walks the table of settings and puts out each one. Both directions share the rule that a
 * preview-only value is wrapped in an object with `previewOnly: true`, so what one writes the
 * other accepts.
 */
import { isRecord } from 'basics/records'
import {
  defaultFlowSettings,
  type FlowSettingOption,
  type FlowSettings,
  type FlowSettingValue,
  flowChoice,
  flowOption,
  flowSettingGroups,
  flowSettingOptions,
  flowSettingValue,
  flowValueField,
  isPreviewOnly,
  partsOf,
  withFlowSetting,
} from './flowSettings'

/** The flow settings that a setup configuration asks for in its `flow`, over the defaults. The first fault is thrown. */
export function resolveFlowSettings(configuration: unknown): FlowSettings {
  // A copy, so that the caller never holds the shared defaults themselves.
  let settings: FlowSettings = structuredClone(defaultFlowSettings)
  if (!isRecord(configuration) || configuration.flow === undefined) return settings
  for (const [group, written] of Object.entries(readGroup(configuration.flow, 'flow'))) {
    // Checked apart from the names, because an unknown group that is empty has no entry at which
    // the lookup below could fail.
    if (!flowSettingGroups.some(({ id }) => id === group)) throw new Error(`Unsupported flow setting: ${group}`)
    for (const [name, entry] of Object.entries(readGroup(written, `flow.${group}`))) {
      const option = flowOption(`${group}.${name}`)
      if (!option) throw new Error(`Unsupported flow setting: ${group}.${name}`)
      // Yields a new object each time, so later entries build on the earlier ones.
      settings = withFlowSetting(settings, option.key, readValue(option, entry))
    }
  }
  return settings
}

/** The text of a `flow` that gives these settings again: every setting, in the table's order. */
export function serializeFlowSettings(settings: FlowSettings): string {
  const flow: Record<string, Record<string, unknown>> = {}
  for (const option of flowSettingOptions) {
    const [group, name] = partsOf(option.key)
    const value = flowSettingValue(settings, option.key)
    // For `reviews.final`, true becomes `{ on: true, previewOnly: true }`, while false stays a
    // plain `false`.
    const written = isPreviewOnly(option.key, value) ? { [flowValueField(option)]: value, previewOnly: true } : value
    // The group's first setting spreads undefined, which adds nothing.
    flow[group] = { ...flow[group], [name]: written }
  }
  return JSON.stringify(flow, null, 2)
}

/**
 * The path goes into the message only, so that the person finds the place in the file.
 */
function readGroup(value: unknown, path: string): Readonly<Record<string, unknown>> {
  if (!isRecord(value)) throw new Error(`Expected an object for ${path}.`)
  return value
}

/** A value is written as it is, unless only the preview can play it: then as an object that says so. */
function readValue(option: FlowSettingOption, written: unknown): FlowSettingValue {
  const { key } = option
  const marked = isRecord(written)
  const value = marked ? readMarkedValue(option, written) : written
  // Choices are compared strictly: the text "3" is no image count, though the number 3 is.
  const choice = flowChoice(key, value)
  if (!choice) throw new Error(`Unsupported value for ${key}: ${JSON.stringify(value)}`)
  // The mark has to agree with the table both ways: an ordinary value may not carry it, and a
  // preview-only value may not lack it.
  if (marked && !choice.previewOnly) throw new Error(`${key}: ${JSON.stringify(value)} is not preview only`)
  if (!marked && choice.previewOnly)
    throw new Error(`${key}: ${JSON.stringify(value)} is preview only; write it with previewOnly: true`)
  return choice.value
}

/**
 * Takes the value out of its object but doesn't judge it. Where the field is absent the result is
 * undefined, which the caller then refuses as unsupported.
 */
function readMarkedValue(option: FlowSettingOption, written: Readonly<Record<string, unknown>>): unknown {
  const field = flowValueField(option)
  // Comes before the check of the mark, so a misnamed member, such as `value` on a switch, is
  // reported by its name.
  const stranger = Object.keys(written).find((name) => name !== field && name !== 'previewOnly')
  if (stranger !== undefined) throw new Error(`Unsupported flow setting: ${option.key}.${stranger}`)
  if (written.previewOnly !== true)
    throw new Error(`${option.key}: a value written as an object needs previewOnly: true`)
  return written[field]
}
