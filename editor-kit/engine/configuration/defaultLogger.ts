/** Writes engine messages to the console, each to the channel of its level. */
export function defaultLogger(message: string, level: string): void {
  const text = `[OZM] ${message}`
  if (level === 'Warning') console.warn(text)
  else if (level === 'Error') console.error(text)
  else if (level === 'Info') console.info(text)
  else console.log(text)
}
