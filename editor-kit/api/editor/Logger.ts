export type LogLevel = 'Info' | 'Warning' | 'Error'

/** Takes every message of the engine and its API. */
export type Logger = (message: string, level: LogLevel) => void
