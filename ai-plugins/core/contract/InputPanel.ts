import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { BlockInput, GenerationKind } from './GenerationOutput'
import type { GenerationProvider } from './GenerationProvider'
import type { GenerationInput } from './GenerationRun'
import type { PluginConfiguration, ProviderConfiguration } from './PluginConfiguration'

/**
 * `placeholder` puts a block into the design at once, which then gets the result. Otherwise the result comes into the history
 * alone.
 */
export type UserFlow = 'placeholder' | 'generation-only'

export type GetBlockInput = (input: GenerationInput) => BlockInput | Promise<BlockInput>

/** The provider draws its own controls. */
export interface CustomPanel {
  readonly type: 'custom'
  readonly render: (
    context: BuilderRenderContext,
    state: { readonly trelvo: EditorObject; readonly isGenerating: boolean },
  ) => { readonly getInput: () => { readonly input: GenerationInput }; readonly getBlockInput: GetBlockInput }
  /** Shown unless this says no. */
  readonly includeHistoryLibrary?: boolean
  readonly userFlow?: UserFlow
}

/** The controls come from a schema in an OpenAPI document. */
export interface SchemaPanel {
  readonly type: 'schema'
  /** A function is asked again whenever loading is tried again. */
  readonly document: OpenApiDocument | Promise<OpenApiDocument> | (() => OpenApiDocument | Promise<OpenApiDocument>)
  /** Where the schema stands in the document: `#/…`. */
  readonly inputReference: string
  /** Keywords of the schema under which the order of its properties may stand. */
  readonly orderExtensionKeyword?: string | readonly string[]
  readonly order?: readonly string[] | ((byDefault: readonly string[]) => readonly string[])
  /** Controls in place of the usual ones, by property. Read at every render, so they may come later. */
  readonly renderCustomProperty?: Readonly<Record<string, CustomPropertyRenderer>>
  readonly getBlockInput: GetBlockInput
  readonly includeHistoryLibrary?: boolean
  readonly userFlow?: UserFlow
}

export type OpenApiDocument = Readonly<Record<string, unknown>>

/** A schema object of an OpenAPI document, with the keywords that make a difference here. */
export interface InputSchema {
  readonly type?: string | readonly string[]
  readonly title?: string
  readonly default?: unknown
  readonly enum?: readonly unknown[]
  readonly minimum?: number
  readonly maximum?: number
  readonly properties?: Readonly<Record<string, InputSchema>>
  readonly required?: readonly string[]
  readonly anyOf?: readonly InputSchema[]
  readonly $ref?: string
  readonly [keyword: string]: unknown
}

export interface SchemaProperty {
  readonly id: string
  /** Absent where only a list of ids names the property. */
  readonly schema?: InputSchema
}

/** What stands in a control. The value of an `object` holds such records by the ids of its properties. */
export interface PropertyValue {
  readonly id: string
  readonly type: string
  readonly value: unknown
  readonly required?: boolean
}

export type ValueGetter = () => PropertyValue

export interface PropertyContext extends BuilderRenderContext {
  /** All properties at the top of the panel. */
  readonly properties: readonly SchemaProperty[]
}

export interface CustomPropertyContext extends PropertyContext {
  readonly provider: GenerationProvider
  readonly kind: GenerationKind
  readonly config: PluginConfiguration
  readonly providerConfig?: ProviderConfiguration
}

export type CustomPropertyRenderer = (
  context: CustomPropertyContext,
  property: SchemaProperty,
) => ValueGetter | readonly ValueGetter[] | undefined
