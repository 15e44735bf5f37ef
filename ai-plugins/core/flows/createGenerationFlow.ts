/*
 * Chooses the flow that takes one run from its input to its result, by `userFlow` alone. The
 * options go on whole to that flow, so a new setting needs a field in `GenerationFlowOptions` and
 * no change to the choice.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type {
  Generate,
  GenerationInput,
  GenerationKind,
  GenerationMiddleware,
  GenerationResult,
  GetBlockInput,
  UserFlow,
} from '../contract'
import { generationOnlyFlow } from './generationOnlyFlow'
import { placeholderFlow } from './placeholderFlow'

export interface GenerationFlowOptions {
  readonly kind: GenerationKind
  readonly generate: Generate
  /** Gets a copy of the result. */
  readonly historyAssetSourceId?: string
  readonly userFlow: UserFlow
  readonly getBlockInput: GetBlockInput
  readonly abortSignal: AbortSignal
  readonly trelvo: EditorObject
  readonly debug?: boolean
  readonly dryRun?: boolean
  readonly middlewares?: readonly GenerationMiddleware[]
}

/** One run from a panel's input to the place of its result. Never throws. */
export type GenerationFlow = (input: GenerationInput) => Promise<GenerationResult>

export function createGenerationFlow(options: GenerationFlowOptions): GenerationFlow {
  switch (options.userFlow) {
    case 'placeholder':
      return placeholderFlow(options)
    case 'generation-only':
      return generationOnlyFlow(options)
    // `satisfies never` stops the build when `UserFlow` gains a member without a case. A value
    // that types didn't check throws here, before there is a flow to run.
    default:
      throw new Error(
        `Unknown user flow: ${options.userFlow satisfies never}. Expected 'placeholder' or 'generation-only'.`,
      )
  }
}
