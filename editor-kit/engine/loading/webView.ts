/** What the web view says about itself, as far as engine code depends on it. Where there is none, every fact is missing. */
export interface WebViewFacts {
  readonly userAgent: string
  readonly platform: string
  readonly maxTouchPoints?: number
  /** GiB, rounded by the web view. */
  readonly deviceMemory?: number
}

export function webViewFacts(): WebViewFacts {
  const {
    userAgent = '',
    platform = '',
    maxTouchPoints,
    deviceMemory,
  } = (globalThis.navigator ?? {}) as Partial<WebViewFacts>
  return { userAgent, platform, maxTouchPoints, deviceMemory }
}

/** Only a window counts: a worker's user agent names the same browser, but its engine draws into an offscreen canvas. */
const { userAgent, maxTouchPoints = 0 } = typeof document === 'undefined' ? { userAgent: '' } : webViewFacts()

export const isLegacyEdge = userAgent.includes('Edge')
export const isInternetExplorer = /msie|trident/i.test(userAgent)
export const isIOSWebKit =
  /\b(iPad|iPhone|iPod)\b/.test(userAgent) &&
  userAgent.includes('WebKit') &&
  !isLegacyEdge &&
  !('MSStream' in globalThis)
export const isMacWithoutTouch = userAgent.includes('Macintosh') && maxTouchPoints <= 1

/** The desktop shell names itself in the user agent of its pages and of their workers. */
export const isDesktopShell = (): boolean => /brisel/i.test(webViewFacts().userAgent)
