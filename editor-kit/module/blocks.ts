import type { NativeFailure, NativeResult, NativeVector } from './answers'
import type { BlockType, DesignName, FillName, ShapeName } from './blockTypes'
import type { BooleanOperation } from './names'
import type { BlockId } from './values'

/**
 * Blocks, their tree, selection, names and what they carry beside their looks. Types are taken long
 * (`//zv.zelvan.ozm/shape/rect`) or short (`shape/rect`) and answered long.
 */
export interface BlockOperations {
  create(type: DesignName): NativeResult<BlockId>
  createFill(type: FillName): NativeResult<BlockId>
  createShape(type: ShapeName): NativeResult<BlockId>
  duplicate(id: BlockId, attachToParent: boolean): NativeResult<BlockId>
  destroy(id: BlockId): NativeResult
  /**
   * Makes another block for each of these, in their order, which the canvas shows in its place until that is destroyed, or hidden. It
   * reads like its block in whatever hasn't been written to it, and is no part of the design: no step, save, export or list knows it.
   * Undoing puts those that were made together aside, or ends them while they are pending. `ofStep`: their blocks have come with a
   * step, and are undone with it alone.
   */
  createStandIns(ids: readonly BlockId[], ofStep: boolean): NativeResult<NativeVector<BlockId>>
  /** What the canvas shows in place of a block at the moment, or did when that was deleted. */
  getStandIn(id: BlockId): NativeResult<BlockId | null>
  isValid(id: BlockId): boolean
  getType(id: BlockId): NativeResult<BlockType>
  getKind(id: BlockId): NativeResult<string>
  setKind(id: BlockId, kind: string): NativeResult
  getName(id: BlockId): NativeResult<string>
  setName(id: BlockId, name: string): NativeResult
  /** Stays the same when the scene is saved and loaded; copies get a new one. */
  getUUID(id: BlockId): NativeResult<string>
  isVisible(id: BlockId): NativeResult<boolean>
  setVisible(id: BlockId, visible: boolean): NativeResult
  isClipped(id: BlockId): NativeResult<boolean>
  setClipped(id: BlockId, clipped: boolean): NativeResult

  select(id: BlockId): NativeResult
  setSelected(id: BlockId, selected: boolean): NativeResult
  isSelected(id: BlockId): NativeResult<boolean>
  /** In the order of selecting. */
  findAllSelected(): NativeVector<BlockId>

  isGroupable(ids: readonly BlockId[]): NativeResult<boolean>
  group(ids: readonly BlockId[]): NativeResult<BlockId>
  ungroup(id: BlockId): NativeResult
  enterGroup(id: BlockId): NativeResult
  exitGroup(id: BlockId): NativeResult
  isCombinable(ids: readonly BlockId[]): NativeResult<boolean>
  combine(ids: readonly BlockId[], op: BooleanOperation): NativeResult<BlockId>

  findAll(): NativeVector<BlockId>
  findAllPlaceholders(): NativeVector<BlockId>
  findAllUnused(): NativeVector<BlockId>
  findAllInExclusionAreas(): NativeVector<BlockId>
  findByName(name: string): NativeVector<BlockId>
  findByType(type: string): NativeResult<NativeVector<BlockId>>
  findByKind(kind: string): NativeResult<NativeVector<BlockId>>

  hasParent(id: BlockId): NativeResult<boolean>
  getParent(id: BlockId): NativeResult<BlockId>
  /** From the back to the front. */
  getChildren(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertChild(parent: BlockId, child: BlockId, index: number): NativeResult
  appendChild(parent: BlockId, child: BlockId): NativeResult
  setTransformParent(id: BlockId, parent: BlockId | null): NativeResult
  getTransformParent(id: BlockId): NativeResult<BlockId | null>
  hasTransformAnchor(id: BlockId): NativeResult<boolean>

  hasShape(id: BlockId): NativeResult<boolean>
  supportsShape(id: BlockId): NativeResult<boolean>
  getShape(id: BlockId): NativeResult<BlockId>
  setShape(id: BlockId, shape: BlockId): NativeResult
  getSubshapes(id: BlockId): NativeResult<NativeVector<BlockId>>
  insertSubshape(id: BlockId, subshapeId: BlockId, index: number): NativeResult
  appendSubshape(id: BlockId, subshapeId: BlockId): NativeResult
  removeSubshape(id: BlockId, index: number): NativeResult

  /** The block's text holds `{{name}}`. */
  referencesAnyVariables(id: BlockId): NativeResult<boolean>
  setVariableBinding(id: BlockId, property: string, key: string): NativeResult
  getVariableBinding(id: BlockId, property: string): NativeResult<string>
  removeVariableBinding(id: BlockId, property: string): NativeResult
  findAllVariableBindings(id: BlockId): NativeResult<NativeVector<string>>

  isPlaceholderEnabled(id: BlockId): NativeResult<boolean>
  setPlaceholderEnabled(id: BlockId, enabled: boolean): NativeResult
  hasPlaceholderBehavior(id: BlockId): NativeResult<boolean>
  supportsPlaceholderBehavior(id: BlockId): NativeResult<boolean>
  isPlaceholderBehaviorEnabled(id: BlockId): NativeResult<boolean>
  setPlaceholderBehaviorEnabled(id: BlockId, enabled: boolean): NativeResult
  hasPlaceholderControls(id: BlockId): NativeResult<boolean>
  supportsPlaceholderControls(id: BlockId): NativeResult<boolean>
  isPlaceholderControlsOverlayEnabled(id: BlockId): NativeResult<boolean>
  setPlaceholderControlsOverlayEnabled(id: BlockId, enabled: boolean): NativeResult
  isPlaceholderControlsButtonEnabled(id: BlockId): NativeResult<boolean>
  setPlaceholderControlsButtonEnabled(id: BlockId, enabled: boolean): NativeResult

  /** Fails for a missing key. */
  getMetadata(id: BlockId, key: string): NativeResult<string>
  setMetadata(id: BlockId, key: string, value: string): NativeResult
  hasMetadata(id: BlockId, key: string): NativeResult<boolean>
  findAllMetadata(id: BlockId): NativeResult<NativeVector<string>>
  removeMetadata(id: BlockId, key: string): NativeResult

  isScopeEnabled(id: BlockId, key: string): NativeResult<boolean>
  setScopeEnabled(id: BlockId, key: string, enabled: boolean): NativeResult
  /** The global scope decides; when it defers, the block's own flag does. */
  isAllowedByScope(id: BlockId, key: string): NativeResult<boolean>

  /** Ready for the id of no block, too. */
  getState(id: BlockId): NativeResult<NativeBlockState>
  setState(id: BlockId, state: BlockState): NativeResult
}

export type BlockState<Cause = unknown> =
  | { readonly type: 'Ready' }
  | { readonly type: 'Pending'; readonly progress: number }
  | {
      readonly type: 'Error'
      /** The kind of error, such as `Unknown`. */
      readonly error: string
      readonly engineError?: Cause
    }

/** Whoever reads the state deletes the error in it. */
export type NativeBlockState = BlockState<NativeFailure['error']>
