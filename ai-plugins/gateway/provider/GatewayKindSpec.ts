import type {
  BlockInput,
  CustomPropertyRenderer,
  GenerationInput,
  GenerationKind,
  GenerationMiddleware,
  GenerationOutput,
  ProviderConfiguration,
  ProviderOutput,
  SupportedQuickAction,
  TextOutput,
  UserFlow,
} from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GatewayClient, GatewayClientOptions, ModelSchema, OutputFilter } from '../client'

export interface GatewayProviderOptions extends GatewayClientOptions {
  readonly middlewares?: readonly GenerationMiddleware[]
  readonly history?: ProviderOutput['history']
  /** Told when the model's schema can't be had. */
  readonly onError?: (error: Error) => void
  /** Wins over the name in the schema. */
  readonly modelName?: string
  /** Takes quick actions away from those of the kind, adds some, or changes how they ask. */
  readonly supportedQuickActions?: Readonly<Record<string, SupportedQuickAction | false | null | undefined>>
  readonly debug?: boolean
}

export interface QuickActions {
  readonly supported: Readonly<Record<string, SupportedQuickAction>>
}

/** What is known once the gateway has described the model. */
export interface SchemaContext {
  readonly schema: ModelSchema
  readonly providerId: string
  readonly trelvo: EditorObject
}

export type CustomRenderers = Readonly<Record<string, CustomPropertyRenderer>>

interface CommonSpec {
  readonly kind: Exclude<GenerationKind, 'sticker'>
  readonly configuration?: ProviderConfiguration
  readonly onInitialize?: (trelvo: EditorObject) => void
  /** Either these quick actions, or those that follow from the schema. */
  readonly quickActions?: QuickActions
  readonly resolveQuickActions?: (context: SchemaContext) => QuickActions | undefined
  /** Gives what is sent for an input. */
  readonly processInput?: (
    input: GenerationInput,
    client: GatewayClient,
    trelvo: EditorObject,
  ) => Promise<GenerationInput>
}

/** The gateway answers with the address of a file. Such kinds have a panel. */
interface FileSpec extends CommonSpec {
  readonly createOutput: (url: string) => GenerationOutput | Promise<GenerationOutput>
  readonly getBlockInput: (input: GenerationInput) => Promise<BlockInput>
  readonly outputFilter?: OutputFilter
  readonly userFlow?: UserFlow
  /** Gives controls of the kind's own for the panel. */
  readonly onSchemaReady?: (context: SchemaContext) => CustomRenderers | undefined
}

/** The gateway answers with a text that grows. */
interface StreamSpec extends CommonSpec {
  readonly createStreamOutput: (text: string) => TextOutput
}

/** How one kind of model differs from the others. */
export type GatewayKindSpec = FileSpec | StreamSpec
