import { type WebViewFacts, webViewFacts } from './webView'

/** How much memory an engine may reserve on this device, in MiB. */
export function maxWasmMemoryMegabytes(facts: WebViewFacts = webViewFacts()): number {
  if (isThirtyTwoBit(facts)) return 1024
  return isSmallDevice(facts) ? 2048 : 4096
}

function isThirtyTwoBit({ userAgent, platform }: WebViewFacts): boolean {
  if (userAgent.includes('Windows NT') && !userAgent.includes('Win64')) return true
  return /WOW64|i[3-6]86/.test(userAgent) || /i[3-6]86|armv[67]|armv8l/.test(platform)
}

function isSmallDevice({ userAgent, platform, maxTouchPoints, deviceMemory }: WebViewFacts): boolean {
  if (/\b(iPad|iPhone|iPod)\b|Android/.test(userAgent)) return true
  if (/Linux (aarch64|arm)/.test(platform) && (maxTouchPoints ?? 0) > 1) return true
  if (userAgent.includes('Macintosh')) {
    // Tablets pass for desktop Macs but for their touch points.
    if (maxTouchPoints === undefined ? !/Chrome|Firefox/.test(userAgent) : maxTouchPoints > 1) return true
  }
  return deviceMemory !== undefined && deviceMemory < 8
}
