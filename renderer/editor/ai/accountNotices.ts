/** Where credits are bought. */
const creditPage = 'https://brisel.test/account/credits'

/** What a person reads when their account or their disk is why nothing was generated. */
export const accountNotices = {
  credits: `Your Brisel account is out of credits, so nothing was generated and nothing was charged. Add credits at ${creditPage.replace('https://', '')}, then generate again.`,
  signedOut:
    'Your Brisel account is not connected any more, so nothing was generated. Sign in to Brisel in the sidebar, then generate again.',
  room: 'Your disk is almost full, so nothing was generated and nothing was charged. Free some space, then generate again.',
}

/** Whether it was that which made a request fail. Errors come from the gateway's client and from requests of our own. */
export function aiErrorKind(error: unknown): keyof typeof accountNotices | undefined {
  const { code, status, message } = (error ?? {}) as Readonly<Record<string, unknown>>
  const isOutOfCredits =
    code === 'insufficient_credits' || status === 402 || /insufficient_credits/i.test(String(message ?? ''))
  if (isOutOfCredits) return 'credits'
  if (code === 'insufficient_storage') return 'room'
  return code === 'unauthorized' || status === 401 ? 'signedOut' : undefined
}
