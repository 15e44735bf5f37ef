/*
 * Checks how flow settings are read from a configuration and written back: what falls back to the
 * defaults, which faults are refused with which message, and that written settings read the same
 * again. The cases lean on the real table of settings, so a change to its defaults or to its
 * preview-only values can fail them.
 */
import { expect, test } from 'vitest'
import { resolveFlowSettings, serializeFlowSettings } from './flowFile'
import { defaultFlowSettings, type FlowSettings, flowSettingOptions, withFlowSetting } from './flowSettings'

test('settings written in a file stand over the defaults', () => {
  // No object, no flow, an empty flow and an empty group all leave the defaults as they are.
  for (const configuration of [undefined, 'text', {}, { flow: {} }, { flow: { stage: {} } }])
    expect(resolveFlowSettings(configuration)).toEqual(defaultFlowSettings)
  // Shows both written forms: `value` for a choice, `on` for a switch, and a plain `false`. The
  // first-page review isn't named, so it keeps its default.
  const flow = {
    build: { order: { value: 'pageByPage', previewOnly: true } },
    reviews: { final: { previewOnly: true, on: true }, images: false },
  }
  expect(resolveFlowSettings({ flow })).toEqual({
    ...defaultFlowSettings,
    build: { order: 'pageByPage' },
    reviews: { images: false, firstPage: true, final: true },
  })
})

// Each row gives the flow itself, not the configuration around it. `constructor` is there because
// every plain object inherits that name, which must not make it pass for a group.
test.each<[string, unknown]>([
  ['Expected an object for flow.', null],
  ['Expected an object for flow.reviews.', { reviews: true }],
  ['Unsupported flow setting: review', { review: {} }],
  ['Unsupported flow setting: constructor', { constructor: {} }],
  ['Unsupported flow setting: reviews.lens', { reviews: { lens: 'off' } }],
  ['Unsupported flow setting: reviews.final.value', { reviews: { final: { value: true, previewOnly: true } } }],
  [
    'reviews.final: a value written as an object needs previewOnly: true',
    { reviews: { final: { on: true, previewOnly: false } } },
  ],
  ['reviews.images: true is not preview only', { reviews: { images: { on: true, previewOnly: true } } }],
  ['build.order: "pageByPage" is preview only; write it with previewOnly: true', { build: { order: 'pageByPage' } }],
  ['stage.tilesAsBuilt: false is preview only; write it with previewOnly: true', { stage: { tilesAsBuilt: false } }],
  ['Unsupported value for imagery.count: 7', { imagery: { count: 7 } }],
  ['Unsupported value for imagery.count: "3"', { imagery: { count: '3' } }],
])('a flow is refused with "%s"', (message, flow) => {
  // An Error as the expectation compares the whole message, where a string would accept a part of
  // it.
  expect(() => resolveFlowSettings({ flow })).toThrow(new Error(message))
})

test('every value of every setting survives being written and read again', () => {
  // No default is preview only, so the defaults are written as plain values and equal their own
  // JSON.
  expect(JSON.parse(serializeFlowSettings(defaultFlowSettings))).toEqual(defaultFlowSettings)
  const others = flowSettingOptions.flatMap(({ key, options }) =>
    options.map(({ value }): FlowSettings => withFlowSetting(defaultFlowSettings, key, value)),
  )
  // Read through the resolver, since preview-only values are written as objects and the bare JSON
  // would differ from the settings.
  for (const settings of others)
    expect(resolveFlowSettings({ flow: JSON.parse(serializeFlowSettings(settings)) })).toEqual(settings)
})
