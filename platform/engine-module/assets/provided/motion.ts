import type { AssetProperty, PropertyType } from 'editor-kit/module'
import { newBlock, selectedBlocks } from '../../blocks'
import { attach, type Block, destroy } from '../../document'
import type { Engine } from '../../Engine'
import {
  animationKinds,
  type BlockType,
  findBlockType,
  type PropertyPath,
  properties,
  transitionKinds,
} from '../../schema'
import type { ProvidedAsset } from './providedSource'

const slots = { in: 'inAnimation', loop: 'loopAnimation', out: 'outAnimation' } as const

type AnimationGroup = keyof typeof slots
type MotionSlot = (typeof slots)[AnimationGroup] | 'transition'

/** What an asset stands for: a kind of animation or transition in one slot of a block, or an empty slot. */
interface Motion {
  readonly id: string
  readonly slot: MotionSlot
  readonly type: BlockType | undefined
  readonly groups?: readonly AnimationGroup[]
}

/** Texts have kinds of their own, which are offered while nothing but texts is selected. */
export function animations({ blocks }: Engine): readonly Motion[] {
  const selected = selectedBlocks(blocks)
  const areTexts = selected.length > 0 && selected.every(({ type }) => type.name === 'text' || type.name === 'caption')
  const kinds = animationKinds.filter((kind) => areTexts || !kind.endsWith('_text'))
  return (['in', 'loop', 'out'] as const).flatMap((group) => {
    const common = { slot: slots[group], groups: [group] }
    const offered = kinds.filter((kind) => kind.endsWith('_loop') === (group === 'loop'))
    return [
      { ...common, id: `zv.zelvan.animations.${group}/none`, type: undefined },
      ...offered.map((kind) => ({
        ...common,
        id: `zv.zelvan.animations.${group}/${kind}`,
        type: findBlockType(kind, 'animation'),
      })),
    ]
  })
}

export const transitions = (): readonly Motion[] =>
  transitionKinds.map((kind) => ({
    id: `zv.zelvan.transitions.${kind === 'fade' ? 'color-fade' : kind}`,
    slot: 'transition',
    type: kind === 'none' ? undefined : findBlockType(kind, 'transition'),
  }))

/** What the selected blocks have in a motion's slot, where all of them agree with it. */
function carried({ blocks }: Engine, { slot, type }: Motion): readonly (Block | undefined)[] {
  const parts = selectedBlocks(blocks).map(({ values }) => blocks.get(values[slot]))
  return parts.every((part) => part?.type === type) ? parts : []
}

/** As the library shows it: with the values of the selected block where it carries this one. */
export function motionAsset(engine: Engine, motion: Motion): ProvidedAsset {
  const { id, groups, type } = motion
  const parts = carried(engine, motion)
  return {
    id,
    isActive: parts.length > 0,
    ...(groups && { groups }),
    ...(type && { payload: { properties: type.properties.map((path) => describe(type, path, parts[0])) } }),
  }
}

const ranges: Partial<Record<PropertyPath, Pick<AssetProperty, 'min' | 'max' | 'step'>>> = {
  'playback/duration': { min: 0.1, max: 5, step: 0.1 },
}

function describe(type: BlockType, path: PropertyPath, shown: Block | undefined): AssetProperty {
  const { type: kind, options } = properties[path]
  return {
    property: path,
    type: kind === 'Bool' ? 'Boolean' : (kind as Exclude<PropertyType, 'Bool'> as AssetProperty['type']),
    value: (shown?.values ?? type.initial)[path],
    defaultValue: type.initial[path],
    ...ranges[path],
    ...(options && { options }),
  }
}

/** Gives every selected block an animation, or takes theirs away. */
export function animateSelected(engine: Engine, assetId: string): void {
  const motion = animations(engine).find(({ id }) => id === assetId)
  if (!motion) return
  for (const block of selectedBlocks(engine.blocks))
    if (block.type.supports.has('Animation')) setMotion(engine, block, motion)
}

export function setTransition(engine: Engine, assetId: string, block: Block): void {
  const motion = transitions().find(({ id }) => id === assetId)
  if (motion) setMotion(engine, block, motion)
}

function setMotion(engine: Engine, host: Block, { slot, type }: Motion): void {
  const { blocks } = engine
  const former = blocks.get(host.values[slot])
  if (former) destroy(blocks, former)
  if (type) attach(blocks, host, slot, newBlock(engine, type.name))
}

/** Changes an option of what the selected blocks carry. */
export function writeMotion(
  engine: Engine,
  motions: readonly Motion[],
  assetId: string,
  property: AssetProperty,
): void {
  const motion = motions.find(({ id }) => id === assetId)
  for (const part of motion ? carried(engine, motion) : [])
    if (part) engine.properties.write(part, engine.properties.locate(part, property.property), property.value)
}
