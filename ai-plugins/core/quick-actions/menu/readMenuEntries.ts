import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import {
  aiEditMode,
  type GenerationKind,
  kindFeatureId,
  type ProviderInitializationResult,
  type QuickActionDefinition,
  quickActionFeatureId,
  separatorId,
} from '../../contract'
import { ProviderRegistry } from '../../registries'
import { listMenuEntries, type MenuEntry } from './listMenuEntries'
import { lookupQuickActions, resolveQuickActionOrder } from './quickActionOrder'

export interface QuickActionMenuOptions {
  readonly kind: GenerationKind
  readonly providerInitializationResults: readonly ProviderInitializationResult[]
  readonly trelvo: EditorObject
  readonly engine: TrelvoEngine
  readonly debug?: boolean
  readonly dryRun?: boolean
  /** Ids of quick actions, and separators. */
  readonly defaultOrder?: readonly string[]
}

/** What is on offer for the selection, by provider. */
export function readMenuEntries(
  { kind, trelvo, defaultOrder, providerInitializationResults }: QuickActionMenuOptions,
  { engine, payload }: BuilderRenderContext,
): readonly MenuEntry[] {
  const selected = engine.block.findAllSelected()
  const isOn = (feature: string) => trelvo.feature.isEnabled(feature, { engine })
  if (engine.editor.getEditMode() === aiEditMode || selected.length === 0 || !isOn(kindFeatureId(kind, 'quickAction')))
    return []
  const isOffered = ({ id, scopes = [], enable = true }: QuickActionDefinition) =>
    isOn(quickActionFeatureId(kind, id)) &&
    scopes.every((scope) => selected.every((block) => engine.block.isAllowedByScope(block, scope))) &&
    (typeof enable === 'function' ? enable({ engine }) : enable)
  const ids = resolveQuickActionOrder({ kind, trelvo, payload, defaultOrder })
  const actions = lookupQuickActions(trelvo, ids).filter((action) => action === separatorId || isOffered(action))
  return listMenuEntries(kind, providerInitializationResults, ProviderRegistry.of(trelvo).getAll(), actions)
}
