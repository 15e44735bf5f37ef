/*
 * Describes block methods as a table of data instead of code. An entry lists the parameters in
 * call order, each with its own kind of check, and says whether the method reads, writes or is a
 * plain call. The result is spread into the class in Blocks, and the loading state is the one
 * answer that gets reshaped on its way out.
 */
import type { BlockState as BlockStateOf, NativeBlockState } from 'editor-kit/module'
import { toEngineError } from '../frame/answers'
import type { EngineError } from '../frame/EngineError'
import { call, read, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import { block, flag, text, unchecked } from '../frame/methods/parameters'

export type BlockState = BlockStateOf<EngineError>

const id = block('id')
const key = text('key')
const enabled = flag('enabled')

/** What a block carries beside its content: placeholder settings, metadata, scopes and its loading state. */
export const annotationMethods = describeMethods({
  setPlaceholderEnabled: write(id, enabled),
  isPlaceholderEnabled: read(id),
  hasPlaceholderBehavior: call(id),
  supportsPlaceholderBehavior: call(id),
  setPlaceholderBehaviorEnabled: write(id, unchecked('enabled')),
  isPlaceholderBehaviorEnabled: read(id),
  hasPlaceholderControls: call(id),
  supportsPlaceholderControls: call(id),
  setPlaceholderControlsOverlayEnabled: write(id, enabled),
  isPlaceholderControlsOverlayEnabled: read(id),
  setPlaceholderControlsButtonEnabled: write(id, enabled),
  isPlaceholderControlsButtonEnabled: read(id),

  setMetadata: write(id, key, text('value')),
  getMetadata: read(id, key),
  hasMetadata: read(id, key),
  findAllMetadata: read(id),
  removeMetadata: write(id, key),

  setScopeEnabled: write(id, key, enabled),
  isScopeEnabled: read(id, key),
  isAllowedByScope: read(id, key),

  getState: read(id).as(fromNativeState),
  setState: write(id, unchecked('state')),
})

/**
 * Must stay a function declaration, since the table above uses it while the module loads and a
 * const wouldn't be ready. Only an error state is changed; one without an engineError comes back
 * with that field left out.
 */
function fromNativeState(state: NativeBlockState): BlockState {
  if (state.type !== 'Error') return state
  const { engineError, ...rest } = state
  return engineError ? { ...rest, engineError: toEngineError(engineError) } : rest
}
