/**
 * Chrome's user agent names Safari too, so those names rule it out.
 */
export function isSafari(userAgent = globalThis.navigator?.userAgent ?? ''): boolean {
  return userAgent.includes('Safari') && !/Chrome|Chromium|Android/.test(userAgent)
}
