/**
 * Filters messages by level, keeps the latest in memory and prints them to the console. A level's
 * position in this list is its rank, so the order matters. Each Logger adds the name of its
 * component, while the threshold and the entries are static and thus the same for all instances.
 */
const levels = ['debug', 'info', 'warn', 'error'] as const

export type LogLevel = (typeof levels)[number]

export interface LogEntry {
  /** Milliseconds since 1970. */
  readonly timestamp: number
  readonly level: LogLevel
  readonly component: string
  readonly message: string
  readonly data?: unknown
}

const mostEntries = 1000

/** What a part of this package did. All of them share one list and one level. */
export class Logger {
  private static level: LogLevel = 'warn'
  private static entries: LogEntry[] = []

  static setLogLevel(level: LogLevel): void {
    Logger.level = level
  }

  static getLogs(): LogEntry[] {
    // A copy, so that a caller who sorts or empties it leaves the shared list as it is.
    return [...Logger.entries]
  }

  static clearLogs(): void {
    Logger.entries = []
  }

  constructor(private readonly component: string) {}

  debug(message: string, data?: unknown): void {
    this.log('debug', message, data)
  }

  info(message: string, data?: unknown): void {
    this.log('info', message, data)
  }

  warn(message: string, data?: unknown): void {
    this.log('warn', message, data)
  }

  error(message: string, data?: unknown): void {
    this.log('error', message, data)
  }

  private log(level: LogLevel, message: string, data: unknown): void {
    // With the level at warn (2), info (1) ends here, neither kept nor printed, while error (3)
    // goes on.
    if (levels.indexOf(level) < levels.indexOf(Logger.level)) return
    const { component } = this
    const timestamp = Date.now()
    const entry = { timestamp, level, component, message, ...(data !== undefined && { data }) }
    // The 1001st entry pushes out the oldest.
    Logger.entries = [...Logger.entries, entry].slice(-mostEntries)
    const marks = [new Date(timestamp).toISOString(), level.toUpperCase(), component].map((mark) => `[${mark}]`)
    console[level](`${marks.join(' ')} ${message}${data === undefined ? '' : ` ${JSON.stringify(data)}`}`)
  }
}
