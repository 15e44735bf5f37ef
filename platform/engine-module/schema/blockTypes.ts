import { need } from 'basics/records'
import type { BlockType as LongTypeName } from 'editor-kit/module'
import { type Capability, capabilities } from './capabilities'
import type { Field } from './field'
import { type BlockValues, type FieldName, fieldNames, fields, type PropertyPath, properties } from './fields'
import {
  backgroundColorProperties,
  blockProperties,
  dropShadowProperties,
  fillProperties,
  strokeProperties,
} from './lookFields'
import { blurKinds, cutoutProperties, effectKinds, exclusionAreaProperties, fillKinds, shapeKinds } from './partFields'
import { cameraProperties, pageProperties, sceneProperties, stackProperties } from './sceneFields'
import { textProperties } from './textFields'
import {
  animationKinds,
  animationProperties,
  audioProperties,
  durationProperties,
  easingProperties,
  groupProperties,
  trackProperties,
  transitionKinds,
  transitionProperties,
} from './timeFields'

export type BlockGroup = 'design' | 'fill' | 'shape' | 'effect' | 'blur' | 'animation' | 'transition'

export interface BlockType {
  /** Without the common prefix: `graphic`, `fill/gradient/linear`. */
  readonly name: string
  readonly group: BlockGroup
  readonly supports: ReadonlySet<Capability>
  readonly properties: readonly PropertyPath[]
  /** What a new block reads; each block's own values lie over these. */
  readonly initial: BlockValues
  newValues(): BlockValues
}

const typePrefix = '//zv.zelvan.ozm/'
export const longTypeName = (type: BlockType) => (typePrefix + type.name) as LongTypeName

type Table = Readonly<Record<string, Field>>
type Start = Partial<BlockValues>

/** Properties that come with a capability. */
const byCapability: readonly (readonly [Capability, Table])[] = [
  ['Opacity', { opacity: blockProperties.opacity }],
  ['BlendMode', { 'blend/mode': blockProperties['blend/mode'] }],
  ['Fill', fillProperties],
  ['Stroke', strokeProperties],
  ['DropShadow', dropShadowProperties],
  ['Duration', durationProperties],
  ['BackgroundColor', backgroundColorProperties],
]

const always: Table = {
  includedInExport: blockProperties.includedInExport,
  selectionEnabled: blockProperties.selectionEnabled,
}

const designTypes = {
  scene: [sceneProperties],
  stack: [stackProperties],
  camera: [cameraProperties],
  page: [pageProperties],
  graphic: [{}],
  text: [textProperties, { widthMode: 'Auto', heightMode: 'Auto' }],
  group: [groupProperties, { 'blend/mode': 'PassThrough' }],
  audio: [audioProperties],
  track: [trackProperties],
  // Captions stand where they are spoken.
  captionTrack: [trackProperties, { 'track/automaticallyManageBlockOffsets': false }],
  caption: [textProperties, { widthMode: 'Auto', heightMode: 'Auto' }],
  cutout: [cutoutProperties],
  exclusionArea: [exclusionAreaProperties],
} satisfies Readonly<Record<string, readonly [own: Table, start?: Start]>>

/** Callers list the properties of a type in this order. */
const paths = Object.keys(properties) as readonly PropertyPath[]

const isFrameless = (name: string) => ['scene', 'stack', 'camera'].includes(name)

function blockType(name: string, group: BlockGroup, own: Table, changed: Start = {}): BlockType {
  const supports = new Set(
    (Object.keys(capabilities) as Capability[]).filter((capability) => {
      const types: readonly string[] = capabilities[capability]
      return types.includes(name) || types.includes(group)
    }),
  )
  const shared = group === 'design' ? byCapability.filter(([capability]) => supports.has(capability)) : []
  const common = group === 'design' && !isFrameless(name) ? always : {}
  const listed: Table = Object.assign({}, own, common, ...shared.map(([, table]) => table))
  const initial = Object.fromEntries(fieldNames.map((field) => [field, fields[field].initial]))
  const start = Object.assign(Object.create(null), initial, changed)
  const Values = valuesOver(start)
  return {
    name,
    group,
    supports,
    properties: paths.filter((path) => Object.hasOwn(listed, path)),
    initial: start,
    newValues: () => new Values(),
  }
}

/** Objects that a constructor makes are several times as fast as those that are created over a prototype. */
function valuesOver(initial: BlockValues): new () => BlockValues {
  function own() {}
  own.prototype = initial
  return own as unknown as new () => BlockValues
}

/** One type for each kind of a part, such as `fill/image`. */
const parts = (
  group: BlockGroup,
  kinds: Readonly<Record<string, Table>>,
  full = (_kind: string, name: string) => name,
) =>
  Object.entries(kinds).map(([kind, own]) =>
    blockType(
      `${group}/${kind}`,
      group,
      Object.fromEntries(Object.entries(own).map(([name, field]) => [full(kind, name), field])),
    ),
  )

/** Options that only one kind has, by their full paths. */
const optionsOf = (group: string, kind: string, options: Table): Table =>
  Object.fromEntries(Object.entries(options).filter(([path]) => path.startsWith(`${group}/${kind}/`)))

const animation = (kind: string) => {
  const options = optionsOf('animation', kind, animationProperties)
  const isLoop = kind.endsWith('_loop')
  // Rounds that begin and end slowly would stumble at each turn.
  const start: Start = isLoop ? { 'playback/duration': 1, animationEasing: 'Linear' } : { 'playback/duration': 0.6 }
  return blockType(`animation/${kind}`, 'animation', { ...durationProperties, ...easingProperties, ...options }, start)
}

const transition = (kind: string) => {
  const options = optionsOf('transition', kind, transitionProperties)
  const properties = { ...durationProperties, ...easingProperties, ...options }
  return blockType(`transition/${kind}`, 'transition', properties, { 'playback/duration': 1 })
}

const types: ReadonlyMap<string, BlockType> = new Map(
  [
    ...Object.entries<readonly [own: Table, start?: Start]>(designTypes).map(([name, [own, start]]) =>
      blockType(name, 'design', own, start),
    ),
    ...parts('fill', fillKinds),
    ...parts('shape', shapeKinds),
    ...parts('effect', effectKinds, (kind, name) => `effect/${kind}/${name}`),
    ...parts('blur', blurKinds, (kind, name) => `blur/${kind}/${name}`),
    ...animationKinds.map(animation),
    ...transitionKinds.map(transition),
  ].map((type) => [type.name, type]),
)

/** Takes the long and the short name; a part's also without its group, when the group is known: `image` for a fill. */
export function findBlockType(name: string, group?: BlockGroup): BlockType | undefined {
  const short = name.startsWith(typePrefix) ? name.slice(typePrefix.length) : name
  // A transition and a block of the scene are both called `stack`.
  const found = (group && types.get(`${group}/${short}`)) ?? types.get(short)
  return group && found?.group !== group ? undefined : found
}

/** The type of those blocks that lie in the scene itself, by its short name. */
export const designType = (name: keyof typeof designTypes): BlockType => need(types, name)

/** The block that holds what belongs to no block of the scene; nobody outside sees it. */
export const documentType = blockType('document', 'design', {})

/** Places of a type's properties and of all other fields: saved texts keep this order. */
export const fieldOrder = Object.fromEntries(fieldNames.map((name, index) => [name, index])) as Readonly<
  Record<FieldName, number>
>
