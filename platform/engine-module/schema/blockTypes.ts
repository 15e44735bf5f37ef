import { type Capability, capabilities } from './capabilities'
import type { Field } from './field'
import { type BlockValues, fieldNames, fields, type PropertyPath } from './fields'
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
} from './timeFields'

export type BlockGroup = 'design' | 'fill' | 'shape' | 'effect' | 'blur' | 'animation' | 'transition'

export interface BlockType {
  /** Without the common prefix: `graphic`, `fill/gradient/linear`. */
  readonly name: string
  readonly group: BlockGroup
  readonly supports: ReadonlySet<Capability>
  /** In the order in which callers list them. */
  readonly properties: readonly PropertyPath[]
  /** What a new block reads; each block's own values lie over these. */
  readonly initial: BlockValues
  newValues(): BlockValues
}

const typePrefix = '//zv.zelvan.ozm/'
export const longTypeName = (type: BlockType): string => typePrefix + type.name

type Table = Readonly<Record<string, Field>>
type Start = Partial<BlockValues>

/** Properties that come with a capability, after the type's own. */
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

const designTypes: Readonly<Record<string, readonly [own: Table, start?: Start]>> = {
  scene: [sceneProperties],
  stack: [stackProperties],
  camera: [cameraProperties],
  page: [pageProperties],
  graphic: [{}],
  text: [textProperties, { widthMode: 'Auto', heightMode: 'Auto' }],
  group: [groupProperties, { 'blend/mode': 'PassThrough' }],
  audio: [audioProperties],
  track: [trackProperties],
  captionTrack: [trackProperties],
  caption: [textProperties, { widthMode: 'Auto', heightMode: 'Auto' }],
  cutout: [cutoutProperties],
  exclusionArea: [exclusionAreaProperties],
}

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
  const initial = Object.fromEntries(fieldNames.map((field) => [field, fields[field].initial]))
  const start = Object.assign(Object.create(null), initial, changed)
  const Values = valuesOver(start)
  return {
    name,
    group,
    supports,
    properties: Object.keys(Object.assign({}, own, common, ...shared.map(([, table]) => table))) as PropertyPath[],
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

const animation = (kind: string) => {
  const own = Object.entries(animationProperties).filter(([path]) => path.startsWith(`animation/${kind}/`))
  const duration = kind.endsWith('_loop') ? 1 : 0.6
  const properties = { ...durationProperties, ...easingProperties, ...Object.fromEntries(own) }
  return blockType(`animation/${kind}`, 'animation', properties, { 'playback/duration': duration })
}

const transition = (kind: string) =>
  blockType(
    `transition/${kind}`,
    'transition',
    { ...durationProperties, ...easingProperties },
    { 'playback/duration': 1 },
  )

const types: ReadonlyMap<string, BlockType> = new Map(
  [
    ...Object.entries(designTypes).map(([name, [own, start]]) => blockType(name, 'design', own, start)),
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
  const found = types.get(short) ?? (group && types.get(`${group}/${short}`))
  return group && found?.group !== group ? undefined : found
}

/** The block that holds what belongs to no block of the scene; nobody outside sees it. */
export const documentType = blockType('document', 'design', {})

/** Places of a type's properties and of all other fields: saved texts keep this order. */
export const fieldOrder: Readonly<Record<string, number>> = Object.fromEntries(
  fieldNames.map((name, index) => [name, index]),
)
