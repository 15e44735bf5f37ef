const platforms = {
  'Mac OS': ['Macintosh', 'MacIntel', 'MacPPC', 'Mac68K'],
  iOS: ['iPhone', 'iPad', 'iPod'],
  Windows: ['Win32', 'Win64', 'Windows', 'WinCE'],
}

/** The system whose names for keys the person knows. */
export function detectOperatingSystem({ platform, userAgent } = navigator): string | undefined {
  const named = Object.entries(platforms).find(([, names]) => names.includes(platform))
  if (named) return named[0]
  // Such a phone calls its platform Linux, too.
  if (userAgent.includes('Android')) return 'Android'
  return platform.includes('Linux') ? 'Linux' : undefined
}
