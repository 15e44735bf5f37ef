import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { generatingStateKey, type ProviderInitializationResult } from '../contract'

/** Whether a run that was begun in one of the providers' panels goes on. */
export const isAnyProviderGenerating = (
  results: readonly ProviderInitializationResult[],
  { experimental }: Pick<BuilderRenderContext, 'experimental'>,
): boolean => results.some(({ provider }) => experimental.global(generatingStateKey(provider.id), false).value)
