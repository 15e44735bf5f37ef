import type { CustomRenderers, SchemaContext } from '../provider'
import { ImageUrl } from './ImageUrl'

const propertyKey = 'image_urls'

/** The controls of a panel whose model takes pictures; nothing for the others. */
export const picturePrompt = ({ schema, providerId, trelvo }: SchemaContext): CustomRenderers | undefined =>
  Object.hasOwn(schema.input_schema.properties ?? {}, propertyKey)
    ? ImageUrl(providerId, { trelvo, propertyKey })
    : undefined
