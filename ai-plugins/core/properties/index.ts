/** The controls of a provider's panel, one for each property of its input schema. */
export { registerSchemaLabels } from './labels/registerSchemaLabels'
export { propertyDefaultContext, resolvePropertyDefault } from './propertyDefaults'
export { renderProperty } from './renderProperty'
export { listSchemaProperties } from './schema/listSchemaProperties'
