import { ownValue } from 'basics/records'
import type { Label } from 'editor-kit/ui/frame'
import type { PropertyContext, ProviderPanelContext, SchemaPanel, SchemaProperty, ValueGetter } from '../contract'
import { propertyLabelKeys } from '../registries'
import { prettifyLabel } from './labels/prettifyLabel'
import { propertyDefaultContext, resolvePropertyDefault } from './propertyDefaults'
import { readText } from './schema/readSchema'

export type SchemaPanelContext = ProviderPanelContext<SchemaPanel>

/** What the controls of all kinds have in common: a place for the value that outlives the panel, its beginning, and their texts. */
export class PropertyControl {
  readonly id: string

  constructor(
    private readonly context: PropertyContext,
    private readonly property: SchemaProperty,
    private readonly panel: SchemaPanelContext,
  ) {
    this.id = `${panel.provider.id}.${property.id}`
  }

  /** What the value is until the person changes it. */
  initial(schemaDefault: unknown, fallback?: unknown): unknown {
    const { config, providerConfig, options } = this.panel
    const { id } = this.property
    return resolvePropertyDefault(
      ownValue(providerConfig?.properties, id) ?? ownValue(config.properties, id),
      propertyDefaultContext(this.context.engine, options.trelvo),
      schemaDefault,
      fallback,
    )
  }

  /** What the builder's inputs take. */
  input<Value>(initial: Value) {
    return { inputLabel: this.label(), ...this.context.experimental.global(this.id, initial) }
  }

  getter(type: string, initial: unknown): ValueGetter {
    const { id } = this.property
    return () => ({ id, type, value: this.context.experimental.global(this.id, initial).value })
  }

  /** Of the property, or of one of its values. Where no table has a text, the schema's own words stand in. */
  label(value?: string, text = value): Label {
    const { id, schema } = this.property
    const { provider } = this.panel
    return [
      ...propertyLabelKeys(provider.id, provider.kind, id, value),
      text ?? readText(schema?.title) ?? prettifyLabel(id),
    ]
  }
}
