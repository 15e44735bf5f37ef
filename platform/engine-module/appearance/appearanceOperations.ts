import type { AppearanceOperations, BlockId, NativeEngine } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { attach, type Block, insertPart, removePart } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { forgetCrop } from '../placement'
import { accessors, rgbaAccessors, supporting } from '../properties'
import { type Capability, noBlock } from '../schema'
import { combine, isCombinable } from './combine'
import { cutoutOperations } from './cutoutOperations'
import { strokeOperations } from './strokeOperations'

export function appearanceOperations(
  engine: Engine,
): AppearanceOperations & Pick<NativeEngine, 'isCombinable' | 'combine'> {
  const { answers, blocks } = engine
  const supports = supporter(engine)
  // An id stored in the slot is not enough: it has to lead to a block, so a slot that points
  // nowhere counts as empty.
  const attached = (slot: 'fill' | 'blur') => (id: BlockId) => blocks.get(blocks.need(id).values[slot]) !== undefined
  // Guards the reading and writing of `effectSource`, so that the field is not touched on a block
  // of another group.
  const needEffect = (id: BlockId): Block => {
    const block = blocks.need(id)
    if (block.type.group !== 'effect') throw new Failure(`A block of type ${block.type.name} is no effect.`)
    return block
  }

  return {
    ...accessors(engine, 'Opacity', { Opacity: 'opacity' }),
    ...accessors(engine, 'BlendMode', { BlendMode: 'blend/mode' }),
    ...accessors(engine, undefined, { IncludedInExport: 'includedInExport' }, 'is'),
    ...accessors(engine, 'Fill', { FillEnabled: 'fill/enabled', FillColorEnabled: 'fill/enabled' }, 'is'),
    ...accessors(engine, 'Fill', { FillOverprint: 'fillOverprint' }),
    ...rgbaAccessors(engine, 'Fill', { FillColor: 'fill/solid/color' }),
    ...rgbaAccessors(engine, 'Fill', { FillSolidColor: 'fill/solid/color' }, ''),
    ...accessors(engine, 'DropShadow', { DropShadowEnabled: 'dropShadow/enabled' }, 'is'),
    ...accessors(engine, 'DropShadow', {
      DropShadowColor: 'dropShadow/color',
      DropShadowOffsetX: 'dropShadow/offset/x',
      DropShadowOffsetY: 'dropShadow/offset/y',
      DropShadowBlurRadiusX: 'dropShadow/blurRadius/x',
      DropShadowBlurRadiusY: 'dropShadow/blurRadius/y',
      DropShadowClip: 'dropShadow/clip',
    }),
    ...rgbaAccessors(engine, 'DropShadow', { DropShadowColor: 'dropShadow/color' }),
    ...accessors(engine, 'BackgroundColor', { BackgroundColorEnabled: 'backgroundColor/enabled' }, 'is'),
    ...rgbaAccessors(engine, 'BackgroundColor', { BackgroundColor: 'backgroundColor/color' }),
    ...accessors(engine, 'Blur', { BlurEnabled: 'blurEnabled' }, 'is'),
    ...accessors(engine, undefined, { EffectEnabled: 'effectEnabled' }, 'is'),
    ...strokeOperations(engine),
    ...cutoutOperations(engine),
    ...unsupportedStacks(engine),
    ...answers.results({
      hasOpacity: supports('Opacity'),
      supportsOpacity: supports('Opacity'),
      hasBlendMode: supports('BlendMode'),
      supportsBlendMode: supports('BlendMode'),
      hasDropShadow: supports('DropShadow'),
      supportsDropShadow: supports('DropShadow'),
      hasBackgroundColor: supports('BackgroundColor'),
      supportsBackgroundColor: supports('BackgroundColor'),

      hasFill: attached('fill'),
      // A text counts as coloured whatever its fill slot holds. Any other block needs a fill of
      // type `fill/color`, so one with an image fill gives false.
      hasFillColor: (id) => {
        const block = blocks.need(id)
        return block.type.name === 'text' || blocks.get(block.values.fill)?.type.name === 'fill/color'
      },
      supportsFill: supports('Fill'),
      // Gives the stored id as it is, without checking that it leads to a block; `hasFill` is the
      // question for that.
      getFill: (id) => blocks.need(id).values.fill,
      setFill: (id, fill) => {
        const host = supporting(engine, id, 'Fill')
        // Has to be asked before `attach`, which puts the new id into the slot and would make both
        // sides equal.
        const isAnother = host.values.fill !== fill
        attach(blocks, host, 'fill', blocks.need(fill))
        // A crop belongs to the fill it was made for. Setting the same fill again keeps it.
        if (isAnother) forgetCrop(engine, host)
      },

      createEffect: (type) => newBlock(engine, type, 'effect').id,
      hasEffects: supports('Effects'),
      supportsEffects: supports('Effects'),
      insertEffect: (id, effect, index) =>
        insertPart(blocks, supporting(engine, id, 'Effects'), 'effects', blocks.need(effect), index),
      // The index is the present number of effects: with two in the list the new one goes in at 2,
      // behind both.
      appendEffect: (id, effect) => {
        const host = supporting(engine, id, 'Effects')
        insertPart(blocks, host, 'effects', blocks.need(effect), host.values.effects.length)
      },
      removeEffect: (id, index) => removePart(blocks, supporting(engine, id, 'Effects'), 'effects', index),
      // Tells whether the block has such a switch, not how it is set: an effect that is turned off
      // gives true as well.
      hasEffectEnabled: (effect) => blocks.need(effect).type.group === 'effect',
      // A source that is unset or leads to no block reads as null, not as a bare id.
      getEffectSource: (effect) => blocks.get(needEffect(effect).values.effectSource)?.id ?? null,
      // Null is stored as `noBlock`. Any other id is looked up first, so that what is written
      // belongs to a block.
      setEffectSource: (effect, source) =>
        blocks.write(needEffect(effect), 'effectSource', source === null ? noBlock : blocks.need(source).id),

      // The ids are tested with `get` first, so that an unknown one gives false and never reaches
      // `need`.
      isCombinable: (ids) =>
        ids.every((id) => blocks.get(id)) &&
        isCombinable(
          engine,
          ids.map((id) => blocks.need(id)),
        ),
      combine: (ids, operation) =>
        combine(
          engine,
          ids.map((id) => blocks.need(id)),
          operation,
        ).id,

      createBlur: (type) => newBlock(engine, type, 'blur').id,
      hasBlur: attached('blur'),
      supportsBlur: supports('Blur'),
      getBlur: (id) => blocks.need(id).values.blur,
      // Attaching a blur also switches it on, even where the host had its blur turned off before.
      setBlur: (id, blur) => {
        const host = supporting(engine, id, 'Blur')
        attach(blocks, host, 'blur', blocks.need(blur))
        blocks.write(host, 'blurEnabled', true)
      },
    }),
    ...answers.resultLists({ getEffects: (id) => blocks.need(id).values.effects }),
  }
}

/**
 * Takes the engine, then the capability, then the id. The answer depends on the block's type
 * alone, not on what is attached to the block or enabled.
 */
const supporter =
  ({ blocks }: Engine) =>
  (capability: Capability) =>
  (id: BlockId): boolean =>
    blocks.need(id).type.supports.has(capability)

type StackName = 'TextAnimator' | 'Modifier' | 'Mask'
/**
 * Picks the operations by name, such as `createMask` or `getMasks`. One added to
 * `AppearanceOperations` with such a name has to be given below too, or the types no longer fit.
 */
type StackOperations = Pick<NativeEngine, Extract<keyof AppearanceOperations, `${string}${StackName}${string}`>>

/** Stacks that no block has: they read as empty, and nothing can be put into them. */
function unsupportedStacks(engine: Engine): StackOperations {
  const { answers, blocks } = engine
  const supports = supporter(engine)
  // The looked-up block is dropped on purpose: the call is there so that an unknown id is not
  // answered with an empty list.
  const none = (id: BlockId): readonly BlockId[] => {
    blocks.need(id)
    return []
  }
  // Returning `never` lets one function stand for operations with different arguments and results.
  // The arguments are not looked at.
  const refuse = (): never => {
    throw new Failure('This engine has no text animators, modifiers and masks.')
  }
  return {
    ...answers.results({
      supportsTextAnimators: supports('TextAnimators'),
      supportsModifiers: supports('Modifiers'),
      supportsMasks: supports('Masks'),
      createTextAnimator: refuse,
      insertTextAnimator: refuse,
      appendTextAnimator: refuse,
      removeTextAnimator: refuse,
      createModifier: refuse,
      insertModifier: refuse,
      appendModifier: refuse,
      removeModifier: refuse,
      createMask: refuse,
      insertMask: refuse,
      appendMask: refuse,
      removeMask: refuse,
    }),
    ...answers.resultLists({ getTextAnimators: none, getModifiers: none, getMasks: none }),
  }
}
