import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { PropertyConfiguration, PropertyDefaultContext } from '../contract'

export const propertyDefaultContext = (engine: TrelvoEngine, trelvo: EditorObject): PropertyDefaultContext => ({
  engine,
  trelvo,
  locale: trelvo.i18n.getLocale() || 'en',
})

/** What a control begins with: what is configured, else what the schema says, else the fallback. */
export function resolvePropertyDefault(
  configuration: PropertyConfiguration | undefined,
  context: PropertyDefaultContext,
  schemaDefault: unknown,
  fallback?: unknown,
): unknown {
  const { default: configured } = configuration ?? {}
  return (typeof configured === 'function' ? configured(context) : configured) ?? schemaDefault ?? fallback
}
