import { type GenerationKind, kindPrefix } from '../contract'

const shared = 'zv.zelvan.plugin-ai-generation-web'

/**
 * Where a text of a provider's panel may stand; the first key with a text counts. A host's texts come first, those for one provider
 * before those for all, then the same from the schema and the core. The suffix names a value of a choice, or the `placeholder`.
 */
export function propertyLabelKeys(
  providerId: string,
  kind: GenerationKind,
  propertyId: string,
  suffix?: string,
): readonly string[] {
  const property = `property.${propertyId}${suffix === undefined ? '' : `.${suffix}`}`
  const ofProvider = `${kindPrefix(kind)}.${providerId}`
  return [
    `${ofProvider}.${property}`,
    `${shared}.${property}`,
    `${ofProvider}.defaults.${property}`,
    `${shared}.defaults.${property}`,
    ...(suffix === 'placeholder' ? [`${shared}.fallback.property.placeholder`] : []),
  ]
}
