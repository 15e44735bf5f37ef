/*
 * Collects the rules of all feature groups into one table and registers each feature in the store
 * under its full id. The configuration is wrapped once and shared by the groups, whose rules then
 * read the engine when the store asks them.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { FeatureStore } from 'editor-kit/ui/stores'
import { alwaysOn } from './alwaysOn'
import { appearanceFeatures } from './appearanceFeatures'
import { contentFeatures } from './contentFeatures'
import { ConfiguredRules, type FeatureConfiguration } from './FeatureConfiguration'
import { pageFeatures } from './pageFeatures'
import { placeholderFeatures } from './placeholderFeatures'
import type { DesignRule, FeatureRules } from './selectionRules'
import { videoFeatures } from './videoFeatures'

/** Gives every feature of the kit the rule that decides about it while it is on and nobody has set another. */
export function setDefaultFeaturePredicates(
  { engine }: { readonly engine: TrelvoEngine },
  configuration: FeatureConfiguration,
  store: FeatureStore,
): void {
  // An empty object warns too. The option still takes effect through the rules below.
  if (configuration.ui?.elements?.blocks)
    configuration.logger?.(
      'Warning: The `ui.elements.blocks` configuration option is deprecated. Use `trelvo.feature.enable()` instead.',
      'Warning',
    )
  const rules = new ConfiguredRules(configuration)
  // Asked when the rule runs, so disabling vectorEdit later also turns off text.path.edit.
  const isVectorEditEnabled = (engine: TrelvoEngine) => store.isEnabled('zv.zelvan.vectorEdit', { engine })
  // The role for preview is read here, once: a later change of role doesn't alter that entry.
  const all: FeatureRules = [
    [true, ...alwaysOn],
    // Whoever may not author a template now has nothing to preview later.
    [engine.editor.getRole() === 'Creator', 'preview'],
    ...pageFeatures(rules),
    ...placeholderFeatures(rules),
    ...contentFeatures(rules, isVectorEditEnabled),
    ...appearanceFeatures(rules),
    ...videoFeatures(rules),
  ]
  for (const [rule, ...features] of all)
    for (const feature of features) store.setDefaultPredicates(`zv.zelvan.${feature}`, toPredicate(rule))
}

/**
 * The engine comes from the question, not from the registration.
 */
const toPredicate = (rule: DesignRule) =>
  typeof rule === 'boolean' ? rule : ({ engine }: { readonly engine: TrelvoEngine }) => rule(engine)
