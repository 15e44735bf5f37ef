import type { BlockState as GivenState, NativeBlockState } from 'editor-kit/module'
import { allPartsOf, type Block } from '../document'
import type { Engine } from '../Engine'
import { Failure, type FailureDetails } from '../native/Failure'
import type { BlockState } from '../schema'

export const ready = { type: 'Ready' } as const satisfies BlockState

/** A block waits or fails with its parts, and with what stands in for it. */
export function readState({ answers, blocks, standIns }: Engine, block: Block): NativeBlockState {
  const hosts = [block, standIns.of(block.id)].filter((host) => host !== undefined)
  const states = hosts.flatMap((host) => [host, ...allPartsOf(blocks, host)]).map(({ values }) => values.state)
  const state = states.find(({ type }) => type === 'Error') ?? states.find(({ type }) => type === 'Pending') ?? ready
  if (state.type !== 'Error') return { ...state }
  const { engineError, ...rest } = state
  return engineError ? { ...rest, engineError: answers.error('getState', engineError) } : rest
}

/** A copy, since callers go on with their own record. */
export function writeState({ blocks }: Engine, block: Block, state: GivenState): void {
  const isExplained = state?.type === 'Error' && state.engineError
  const kept = isExplained ? { ...state, engineError: toFailure(state.engineError) } : { ...state }
  blocks.write(block, 'state', kept as BlockState)
}

/** Callers give errors back in the form in which they have read them. */
function toFailure(error: unknown): Failure {
  const { message, code, ...details } = error as FailureDetails & { readonly message?: string; readonly code?: string }
  return new Failure(message ?? String(error), code, details)
}
