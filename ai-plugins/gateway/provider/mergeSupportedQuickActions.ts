import type { SupportedQuickAction } from 'ai-plugins/core'
import type { GatewayProviderOptions, QuickActions } from './GatewayKindSpec'

/** The quick actions of a kind as a host wants them. None at all is nothing. */
export function mergeSupportedQuickActions(
  ofKind: QuickActions | undefined,
  changes: GatewayProviderOptions['supportedQuickActions'],
): QuickActions | undefined {
  const supported: Record<string, SupportedQuickAction> = { ...ofKind?.supported }
  for (const [id, change] of Object.entries(changes ?? {}))
    if (!change) delete supported[id]
    else if (change !== true) supported[id] = change
    else supported[id] ??= true
  return Object.keys(supported).length > 0 ? { supported } : undefined
}
