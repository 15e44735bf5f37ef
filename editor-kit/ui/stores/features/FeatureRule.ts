import type { TrelvoEngine } from 'editor-kit/engine'

/** What a question about a feature is asked for. */
export interface FeatureContext {
  readonly engine: TrelvoEngine
}

interface FeatureRuleContext extends FeatureContext {
  /** What the rules before this one say. */
  readonly isPreviousEnable: () => boolean
  readonly defaultPredicate: () => boolean
}

export type FeatureRule = boolean | ((context: FeatureRuleContext) => boolean)
export type DefaultFeaturePredicate = boolean | ((context: FeatureContext) => boolean)

/**
 * The answer of a chain of rules, the newest first: each may ask those below it, which otherwise stay unheard. A rule that fails
 * answers no.
 */
export function evaluateFeaturePredicates(
  chain: readonly FeatureRule[],
  byDefault: DefaultFeaturePredicate | undefined,
  { engine }: FeatureContext,
  onFailure: (rule: FeatureRule, error: unknown) => void,
): boolean {
  const [rule, ...below] = chain
  if (typeof rule !== 'function') return rule ?? false
  try {
    return rule({
      engine,
      isPreviousEnable: () => evaluateFeaturePredicates(below, byDefault, { engine }, onFailure),
      defaultPredicate: () => (typeof byDefault === 'function' ? byDefault({ engine }) : (byDefault ?? false)),
    })
  } catch (error) {
    onFailure(rule, error)
    return false
  }
}
