/** Where credits are bought. */
const creditPage = 'https://brisel.test/account/credits'

/** What a person reads when their account is why nothing was generated. */
export const accountNotices = {
  credits: `Your Brisel account is out of credits, so nothing was generated and nothing was charged. Add credits at ${creditPage.replace('https://', '')}, then generate again.`,
  signedOut:
    'Your Brisel account is not connected any more, so nothing was generated. Sign in to Brisel in the sidebar, then generate again.',
}

/** Whether it was the account that made a request fail. Errors come from the gateway's client and from requests of our own. */
export function aiErrorKind(error: unknown): keyof typeof accountNotices | undefined {
  const { code, status, message } = (error ?? {}) as Readonly<Record<string, unknown>>
  const isOutOfCredits =
    code === 'insufficient_credits' || status === 402 || /insufficient_credits/i.test(String(message ?? ''))
  if (isOutOfCredits) return 'credits'
  return code === 'unauthorized' || status === 401 ? 'signedOut' : undefined
}
