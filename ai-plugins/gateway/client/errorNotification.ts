import { isGatewayError } from './GatewayError'

const messageKeys: Readonly<Record<string, readonly string[]>> = {
  'zv.zelvan.ai.error.insufficientCredits': ['insufficient_credits'],
  'zv.zelvan.ai.error.unauthorized': ['unauthorized'],
  'zv.zelvan.ai.error.network': ['network_error'],
  'zv.zelvan.ai.error.notAvailable': ['provider_not_authorized', 'model_not_found'],
  'zv.zelvan.ai.error.invalidRequest': [
    'invalid_request',
    'invalid_model_id',
    'validation_error',
    'provider_not_supported',
  ],
  'zv.zelvan.ai.error.serviceUnavailable': [
    'provider_unavailable',
    'upstream_error',
    'timeout',
    'service_error',
    'internal_error',
  ],
}

/** The translation key of what the person reads when a generation fails. */
export function gatewayErrorMessageKey(error: unknown): string {
  const code = isGatewayError(error) ? error.code : ''
  const found = Object.entries(messageKeys).find(([, codes]) => codes.includes(code))
  return found?.[0] ?? 'common.ai-generation.failed'
}

/** A gateway that declines a wish says why in a sentence that is meant for the person. */
const reasonToDecline = (error: unknown): string | undefined =>
  isGatewayError(error) && error.code === 'declined' && typeof error.cause === 'string' ? error.cause : undefined

/** How every provider of the gateway tells of a failure. */
export const gatewayErrorNotification = () => ({
  show: true,
  message: ({ error }: { readonly error?: unknown }) => reasonToDecline(error) ?? gatewayErrorMessageKey(error),
  duration: 'long' as const,
})
