/** What the web view says of its platform; "" where there is none. */
const host = (): { platform: string; userAgent: string } => {
  const { platform = '', userAgent = '' } = typeof navigator === 'undefined' ? {} : navigator
  return { platform, userAgent }
}

/** The command key is the primary modifier. */
export function isApplePlatform(): boolean {
  const { platform, userAgent } = host()
  return /mac|iphone|ipad|ipod/i.test(platform || userAgent)
}

/** Text fields edit as they do there. */
export const isMacPlatform = (): boolean => /Mac|iPod|iPhone|iPad/.test(host().platform)
