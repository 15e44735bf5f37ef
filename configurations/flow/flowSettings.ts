/** How the agent's flow runs for a setup: what the person reviews, which images are made, and what is shown meanwhile. */
export interface FlowSettings {
  /** What the person is asked to review in the manual working mode. */
  readonly reviews: { readonly images: boolean; readonly firstPage: boolean; readonly final: boolean }
  /** Whether the agent generates images, how many at most, and whether it asks about them before it plans. */
  readonly imagery: { readonly generate: boolean; readonly count: number; readonly askInIntake: boolean }
  readonly build: { readonly order: 'firstThenRest' | 'allAtOnce' | 'pageByPage' }
  /** What the generation stage shows while the agent works. */
  readonly stage: {
    readonly layoutPlanning: boolean
    readonly firstPageLarge: boolean
    readonly tilesAsBuilt: boolean
    readonly lens: 'perCheck' | 'off' | 'final'
  }
  /** How the video timeline opens when the design is handed over to the editor. */
  readonly editor: { readonly timeline: 'collapsed' | 'expanded' }
}

export type FlowSettingGroup = keyof FlowSettings

type FlowSettingName = { [Group in FlowSettingGroup]: keyof FlowSettings[Group] }[FlowSettingGroup]

/** A setting's name, its group first: `reviews.images`. */
export type FlowSettingKey = {
  [Group in FlowSettingGroup]: `${Group}.${keyof FlowSettings[Group] & string}`
}[FlowSettingGroup]

export type FlowSettingValue = boolean | number | string

interface FlowChoice {
  readonly value: FlowSettingValue
  readonly label: string
  /** The playground can play this value, agents can't yet: a file that uses it must say so. */
  readonly previewOnly: boolean
}

export interface FlowSettingOption {
  readonly key: FlowSettingKey
  readonly label: string
  readonly default: FlowSettingValue
  readonly options: readonly FlowChoice[]
}

export const defaultFlowSettings: FlowSettings = {
  reviews: { images: true, firstPage: true, final: false },
  imagery: { generate: true, count: 3, askInIntake: true },
  build: { order: 'firstThenRest' },
  stage: { layoutPlanning: true, firstPageLarge: true, tilesAsBuilt: true, lens: 'perCheck' },
  editor: { timeline: 'collapsed' },
}

export const flowSettingGroups: readonly { readonly id: FlowSettingGroup; readonly label: string }[] = [
  { id: 'reviews', label: 'Reviews' },
  { id: 'imagery', label: 'Imagery' },
  { id: 'build', label: 'Build order' },
  { id: 'stage', label: 'Stage' },
  { id: 'editor', label: 'Editor' },
]

type Choices = readonly (readonly [value: FlowSettingValue, label: string])[]

const onOff: Choices = [
  [true, 'On'],
  [false, 'Off'],
]

const option = (
  key: FlowSettingKey,
  label: string,
  choices: Choices,
  previewOnly?: FlowSettingValue,
): FlowSettingOption => ({
  key,
  label,
  default: flowSettingValue(defaultFlowSettings, key),
  options: choices.map(([value, label]) => ({ value, label, previewOnly: value === previewOnly })),
})

export const flowSettingOptions: readonly FlowSettingOption[] = [
  option('reviews.images', 'Image review', onOff),
  option('reviews.firstPage', 'First-page review', onOff),
  option('reviews.final', 'Final review', onOff, true),
  option('imagery.generate', 'Generate images', onOff),
  option(
    'imagery.count',
    'Images',
    [1, 2, 3, 4, 5, 6].map((count) => [count, String(count)]),
  ),
  option('imagery.askInIntake', 'Ask about imagery in the intake', onOff),
  option(
    'build.order',
    'Build order',
    [
      ['firstThenRest', 'First page, then the rest'],
      ['allAtOnce', 'All at once'],
      ['pageByPage', 'Page by page'],
    ],
    'pageByPage',
  ),
  option('stage.layoutPlanning', 'Layout planning', onOff),
  option('stage.firstPageLarge', 'First page large', onOff),
  option('stage.tilesAsBuilt', 'Pages appear as built', onOff, false),
  option(
    'stage.lens',
    'Agent lens',
    [
      ['perCheck', 'On every check'],
      ['off', 'Off'],
      ['final', 'Final check only'],
    ],
    'final',
  ),
  option('editor.timeline', 'Video timeline', [
    ['collapsed', 'Collapsed'],
    ['expanded', 'Expanded'],
  ]),
]

export function flowOption(key: string): FlowSettingOption | undefined {
  return flowSettingOptions.find((option) => option.key === key)
}

export function flowChoice(key: string, value: unknown): FlowChoice | undefined {
  return flowOption(key)?.options.find((choice) => choice.value === value)
}

export function isPreviewOnly(key: string, value: unknown): boolean {
  return flowChoice(key, value)?.previewOnly ?? false
}

/** The member that holds a setting's value where it is written as an object. */
export function flowValueField({ default: usual }: FlowSettingOption): 'on' | 'value' {
  return typeof usual === 'boolean' ? 'on' : 'value'
}

export function flowSettingValue(settings: FlowSettings, key: FlowSettingKey): FlowSettingValue {
  const [group, name] = partsOf(key)
  return (settings[group] as Readonly<Record<typeof name, FlowSettingValue>>)[name]
}

export function withFlowSetting(settings: FlowSettings, key: FlowSettingKey, value: FlowSettingValue): FlowSettings {
  const [group, name] = partsOf(key)
  return { ...settings, [group]: { ...settings[group], [name]: value } }
}

export function partsOf(key: FlowSettingKey) {
  return key.split('.') as [group: FlowSettingGroup, name: FlowSettingName]
}
