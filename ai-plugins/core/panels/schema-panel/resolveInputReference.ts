import type { InputSchema, OpenApiDocument, SchemaPanel, SchemaProperty } from '../../contract'
import { listSchemaProperties } from '../../properties'
import { isOpenApiSchema } from './isOpenApiSchema'
import { dereferenceDocument, resolveLocalRef } from './references'

/** The document of a panel, asked for anew where the panel gives a function. */
export const readPanelDocument = ({ document }: SchemaPanel): OpenApiDocument | Promise<OpenApiDocument> =>
  typeof document === 'function' ? document() : document

export interface PanelSchema {
  readonly inputSchema: InputSchema
  readonly properties: readonly SchemaProperty[]
}

/** The schema that a panel names in its document, and its properties in their order. */
export function resolveInputReference(document: OpenApiDocument, panel: SchemaPanel, debug = false): PanelSchema {
  const { inputReference } = panel
  const inputSchema = resolveLocalRef(dereferenceDocument(document), inputReference)
  if (!isOpenApiSchema(inputSchema, debug))
    throw new Error(`Input reference '${inputReference}' does not resolve to a valid OpenAPI schema`)
  return { inputSchema, properties: listSchemaProperties(inputSchema, panel) }
}
