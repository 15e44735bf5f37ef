import type { OpenApiDocument } from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GatewayClient, ModelSchema } from '../client'
import type { CustomRenderers, GatewayKindSpec, GatewayProviderOptions, QuickActions } from './GatewayKindSpec'
import { mergeSupportedQuickActions } from './mergeSupportedQuickActions'
import { buildGatewaySchemaDocument } from './schemaDocument'

interface Model {
  readonly id: string
  readonly providerId: string
  readonly client: GatewayClient
  readonly trelvo: EditorObject
  readonly spec: GatewayKindSpec
  readonly options: GatewayProviderOptions
}

/** What a provider knows of its model: little at first, the rest as soon as the gateway has described it. */
export class ModelDescription {
  name: string
  renderers: CustomRenderers | undefined
  quickActions: QuickActions | undefined
  private schema: Promise<ModelSchema>
  private hasFailed = false

  constructor(private readonly model: Model) {
    const { spec, options } = model
    this.name = options.modelName ?? model.id
    this.quickActions =
      spec.quickActions && mergeSupportedQuickActions(spec.quickActions, options.supportedQuickActions)
    this.schema = this.request()
  }

  /** The description as a panel reads it, after everything here has been learnt from it. Asks again after a failure. */
  async document(): Promise<OpenApiDocument> {
    if (this.hasFailed) this.schema = this.request()
    return buildGatewaySchemaDocument(this.model.id, await this.schema)
  }

  private request(): Promise<ModelSchema> {
    const { id, client, options } = this.model
    this.hasFailed = false
    const schema = client.fetchSchema(id).then(checked)
    schema.catch(() => {
      this.hasFailed = true
    })
    schema
      .then((schema) => this.learn(schema))
      .catch((error: unknown) => options.onError?.(error instanceof Error ? error : new Error(String(error))))
    return schema
  }

  private learn(schema: ModelSchema): void {
    const { providerId, trelvo, spec, options } = this.model
    const context = { schema, providerId, trelvo }
    this.name = options.modelName ?? schema.name ?? this.name
    if ('createOutput' in spec) this.renderers = spec.onSchemaReady?.(context)
    if (spec.resolveQuickActions)
      this.quickActions = mergeSupportedQuickActions(spec.resolveQuickActions(context), options.supportedQuickActions)
  }
}

/** An answer without a schema is none: it is worth asking again. */
function checked(schema: ModelSchema | null): ModelSchema {
  if (!schema?.input_schema) throw new Error('The gateway doesn’t say what this model takes.')
  return schema
}
