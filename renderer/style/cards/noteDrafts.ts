/** Notes that were begun and neither saved nor cancelled, by style and section, for as long as the window lives. */
export const noteDrafts = new Map<string, string>()
