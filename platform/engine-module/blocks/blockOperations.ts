/*
 * Builds the block operations that callers reach by block id. Most handlers turn ids into blocks,
 * leave the work to helpers for the document, selection, variables or state, and hand back ids or
 * plain values. Handlers are passed in groups to the engine's answers, and all of them share the
 * engine parts taken out at the top. Records such as metadata and scopes are replaced as a whole
 * through blocks.write, not changed in place.
 */
import { ownValue } from 'basics/records'
import type { BlockId, BlockOperations } from 'editor-kit/module'
import {
  attach,
  type Block,
  childrenOf,
  copyBlock,
  destroy,
  insertChild,
  insertPart,
  parentOf,
  removePart,
} from '../document'
import type { Engine } from '../Engine'
import { checkScope } from '../editor'
import { overlap } from '../geometry'
import { Failure } from '../native/Failure'
import { insertOnGround } from '../placement'
import { accessors, supporting } from '../properties'
import { findBlockType, longTypeName, noBlock } from '../schema'
import { readState, ready, writeState } from './blockState'
import { group, isGroupable, ungroup } from './groups'
import { newBlock } from './newBlock'
import { enterGroup, select, selectedBlocks, setSelected } from './selection'
import { bindVariable, boundVariable, unbindVariable } from './variables'

export function blockOperations(engine: Engine): Omit<BlockOperations, 'isCombinable' | 'combine'> {
  const { answers, blocks, geometry, order, permissions, standIns } = engine
  const all = (ids: readonly BlockId[]): Block[] => ids.map((id) => blocks.need(id))
  // Ids without a block are dropped here, so the result can be shorter than the input.
  const valid = (ids: readonly BlockId[]): Block[] => ids.flatMap((id) => blocks.get(id) ?? [])
  const idsOf = (found: readonly Block[]): BlockId[] => found.map(({ id }) => id)
  const find = (matches: (block: Block) => boolean) => idsOf(order.all().filter(matches))

  return {
    isValid: (id) => blocks.get(id) !== undefined,
    ...accessors(engine, undefined, { Kind: 'kind', Name: 'name' }),
    ...accessors(engine, undefined, { Visible: 'visible', Clipped: 'clipped' }, 'is'),
    ...answers.results({
      create: (type) => newBlock(engine, type).id,
      createFill: (type) => newBlock(engine, type, 'fill').id,
      createShape: (type) => newBlock(engine, type, 'shape').id,
      duplicate: (id, attachToParent) => {
        const original = blocks.need(id)
        const copy = copyBlock(blocks, original)
        const parent = parentOf(blocks, original)
        // The copy goes right behind its original: for children a, b, c, copying b finds index 1
        // and inserts at 2, before c. Without attachToParent, or for an original without a parent,
        // this method gives the copy no place.
        if (attachToParent && parent) insertChild(blocks, parent, copy, parent.values.children.indexOf(original.id) + 1)
        return copy.id
      },
      destroy: (id) => {
        const block = blocks.need(id)
        if (!standIns.end(block)) destroy(blocks, block)
      },
      getStandIn: (id) => standIns.of(id)?.id ?? null,
      getType: (id) => longTypeName(blocks.need(id).type),
      getUUID: (id) => blocks.need(id).uuid,

      select: (id) => select(blocks, [blocks.need(id)]),
      setSelected: (id, selected) => setSelected(blocks, blocks.need(id), selected),
      isSelected: (id) => blocks.document.values.selection.includes(blocks.need(id).id),
      // If an id has no block, the lengths differ and the answer is false, before the blocks are
      // looked at as a group.
      isGroupable: (ids) => valid(ids).length === ids.length && isGroupable(engine, valid(ids)),
      group: (ids) => group(engine, all(ids)).id,
      ungroup: (id) => void ungroup(engine, blocks.need(id)),
      enterGroup: (id) => enterGroup(blocks, blocks.need(id)),
      exitGroup: (id) => select(blocks, [blocks.need(id)]),

      hasParent: (id) => parentOf(blocks, blocks.need(id)) !== undefined,
      getParent: (id) => {
        const parent = parentOf(blocks, blocks.need(id))
        // Having no parent is a failure here, so ask hasParent first where a block may stand
        // alone.
        if (!parent) throw new Failure('This block has no parent.')
        return parent.id
      },
      insertChild: (parent, child, index) => {
        // The child is looked up first, because its type helps to decide which block really
        // receives it.
        const block = blocks.need(child)
        insertOnGround(engine, placeFor(block, blocks.need(parent)), block, index)
      },
      appendChild: (parent, child) => {
        const block = blocks.need(child)
        // An infinite index stands for the place behind the last child.
        insertOnGround(engine, placeFor(block, blocks.need(parent)), block, Number.POSITIVE_INFINITY)
      },
      // A parent of null is stored as noBlock, which getTransformParent turns back into null, as
      // no block is found for it.
      setTransformParent: (id, parent) =>
        blocks.write(blocks.need(id), 'transformParent', parent === null ? noBlock : blocks.need(parent).id),
      getTransformParent: (id) => blocks.get(blocks.need(id).values.transformParent)?.id ?? null,
      hasTransformAnchor: (id) => {
        blocks.need(id)
        return false
      },

      hasShape: (id) => blocks.get(blocks.need(id).values.shape) !== undefined,
      supportsShape: (id) => blocks.need(id).type.supports.has('Shape'),
      // Answers the stored id as it is, even where no block has it; hasShape is the one that looks
      // the block up.
      getShape: (id) => blocks.need(id).values.shape,
      setShape: (id, shape) => {
        const host = supporting(engine, id, 'Shape')
        const part = blocks.need(shape)
        attach(blocks, host, 'shape', part)
        const isLine = part.type.name === 'shape/line'
        // Written for every shape, not just for lines, so that changing from a line to another
        // shape clears the flag. The stroke, once turned on for a line, is not turned off again.
        blocks.write(host, 'lineOrigin', isLine)
        // A line is nothing but its stroke.
        if (isLine) blocks.write(host, 'stroke/enabled', true)
      },
      insertSubshape: (id, shape, index) => insertPart(blocks, blocks.need(id), 'subshapes', blocks.need(shape), index),
      appendSubshape: (id, shape) => {
        const host = blocks.need(id)
        // The present length as index puts the new part behind the last: with two subshapes, it
        // goes in at 2.
        insertPart(blocks, host, 'subshapes', blocks.need(shape), host.values.subshapes.length)
      },
      removeSubshape: (id, index) => removePart(blocks, blocks.need(id), 'subshapes', index),

      // Looks at the text alone: "Hi {{name}}" counts whether or not such a variable exists, while
      // "{{}}" does not, since the braces must hold at least one character.
      referencesAnyVariables: (id) => /\{\{[^{}]+\}\}/.test(blocks.need(id).values['text/text']),
      setVariableBinding: (id, property, key) => bindVariable(engine, blocks.need(id), property, key),
      getVariableBinding: (id, property) => boundVariable(blocks.need(id), property),
      removeVariableBinding: (id, property) => unbindVariable(engine, blocks.need(id), property),

      getMetadata: (id, key) => {
        const value = ownValue(blocks.need(id).values.metadata, key)
        if (value === undefined) throw new Failure(`This block has no metadata "${key}".`)
        return value
      },
      setMetadata: (id, key, value) => {
        const block = blocks.need(id)
        blocks.write(block, 'metadata', { ...block.values.metadata, [key]: value })
      },
      // Tests for an own key, so names that every object inherits, such as "toString", do not
      // count as metadata.
      hasMetadata: (id, key) => Object.hasOwn(blocks.need(id).values.metadata, key),
      removeMetadata: (id, key) => {
        const block = blocks.need(id)
        // Copies everything but the key. Removing a key that is not there is no failure: the same
        // entries are written back.
        const { [key]: _, ...others } = block.values.metadata
        blocks.write(block, 'metadata', others)
      },

      // A scope that was never set on the block counts as disabled. This reads the block's own
      // setting, while isAllowedByScope asks the engine's permissions.
      isScopeEnabled: (id, key) => blocks.need(id).values.scopes[checkScope(key)] ?? false,
      setScopeEnabled: (id, key, enabled) => {
        const block = blocks.need(id)
        blocks.write(block, 'scopes', { ...block.values.scopes, [checkScope(key)]: enabled })
      },
      isAllowedByScope: (id, key) => permissions.allows(blocks.need(id), checkScope(key)),

      // The id noBlock is answered as ready before any lookup, as there is no block to read a
      // state from.
      getState: (id) => (id === noBlock ? ready : readState(engine, blocks.need(id))),
      setState: (id, state) => writeState(engine, blocks.need(id), state),

      ...supportTests(),
    }),
    ...accessors(
      engine,
      undefined,
      {
        PlaceholderEnabled: 'placeholderEnabled',
        PlaceholderBehaviorEnabled: 'placeholderBehaviorEnabled',
        PlaceholderControlsOverlayEnabled: 'placeholderControlsOverlayEnabled',
        PlaceholderControlsButtonEnabled: 'placeholderControlsButtonEnabled',
      },
      'is',
    ),
    ...answers.resultLists({
      createStandIns: (ids, ofStep) => idsOf(standIns.create(all(ids), ofStep)),
      findByType: (name) => {
        // A name that matches no type gives an empty list.
        const type = findBlockType(name)
        return type ? idsOf(order.ofType(type.name)) : []
      },
      findByKind: (kind) => find(({ values }) => values.kind === kind),
      getChildren: (id) => blocks.need(id).values.children,
      getSubshapes: (id) => blocks.need(id).values.subshapes,
      findAllVariableBindings: (id) => Object.keys(blocks.need(id).values.variableBindings),
      findAllMetadata: (id) => Object.keys(blocks.need(id).values.metadata),
    }),
    ...answers.lists({
      findAllSelected: () => idsOf(selectedBlocks(blocks)),
      findAll: () => idsOf(order.all()),
      findAllPlaceholders: () => find(({ values }) => values.placeholderEnabled),
      // Blocks outside the design group, such as fills, belong to a host; those whose host cannot
      // be found are unused.
      findAllUnused: () => find(({ type, values }) => type.group !== 'design' && !blocks.get(values.host)),
      findAllInExclusionAreas: () => {
        // The boxes of the areas are worked out once and reused for every block. Without areas the
        // search ends before any block is measured.
        const areas = order.ofType('exclusionArea').map((area) => geometry.globalBox(area))
        if (areas.length === 0) return []
        // Leaves out the areas themselves, which would overlap with their own boxes, and the
        // blocks that frame or show the others.
        const isFree = ({ type }: Block) =>
          type.group === 'design' && !['exclusionArea', 'page', 'scene', 'stack', 'camera'].includes(type.name)
        return find((block) => isFree(block) && areas.some((area) => overlap(area, geometry.globalBox(block))))
      },
      findByName: (name) => find(({ values }) => values.name === name),
    }),
  }

  /** Pages of a scene that lays them out stand in its stack. */
  function placeFor(block: Block, parent: Block): Block {
    // A page put into a scene whose layout is "Free" is not redirected and goes to the scene
    // itself.
    const isLaidOut =
      block.type.name === 'page' && parent.type.name === 'scene' && parent.values['scene/layout'] !== 'Free'
    // Falls back to the given parent in two cases: the block is not laid out, or the scene has no
    // stack among its children.
    return (isLaidOut && childrenOf(blocks, parent).find(({ type }) => type.name === 'stack')) || parent
  }

  function supportTests() {
    // The test reads the type of the block, not its values, so the "has" and "supports" forms of a
    // capability give the same answer.
    const test = (capability: 'PlaceholderBehavior' | 'PlaceholderControls') => (id: BlockId) =>
      blocks.need(id).type.supports.has(capability)
    return {
      hasPlaceholderBehavior: test('PlaceholderBehavior'),
      supportsPlaceholderBehavior: test('PlaceholderBehavior'),
      hasPlaceholderControls: test('PlaceholderControls'),
      supportsPlaceholderControls: test('PlaceholderControls'),
    }
  }
}
