import type { OpenApiDocument } from 'ai-plugins/core'
import type { ModelSchema } from '../client'

export const inputReference = '#/components/schemas/GatewayInput'

const customSizeReference = '#/components/schemas/CustomSize'

const side = { type: 'integer', minimum: 1, default: 1024 }

/** Schemas may refer to it without bringing it. */
const customSize = { title: 'Custom', type: 'object', properties: { width: side, height: side } }

/** The document from which a panel makes the controls of a model's input. */
export function buildGatewaySchemaDocument(modelId: string, { input_schema }: ModelSchema): OpenApiDocument {
  const refersToSize = JSON.stringify(input_schema)?.includes(customSizeReference)
  return {
    openapi: '3.0.0',
    info: { title: `Gateway - ${modelId}`, version: '1.0.0' },
    paths: {},
    components: { schemas: { GatewayInput: input_schema, ...(refersToSize && { CustomSize: customSize }) } },
  }
}
