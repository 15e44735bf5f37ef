import type { StoreLogger } from 'editor-kit/ui/stores'

type Question = (...context: never[]) => unknown

const known = new WeakSet<Question>()

/**
 * A function that a host or plugin has given for the interface to ask while it is drawn. Where that fails, its own answer is missing
 * and nothing else; the log says why, once.
 */
function guarded<Asked extends Question>(ask: Asked, name: string, log: StoreLogger, otherwise?: unknown): Asked {
  if (known.has(ask)) return ask
  let hasFailed = false
  const guard = ((...context) => {
    try {
      return ask(...context)
    } catch (error) {
      if (!hasFailed) log(`${name} failed: ${error}`, 'Error')
      hasFailed = true
      return otherwise
    }
  }) as Asked
  known.add(guard)
  return guard
}

/** The same for settings that may be functions. */
export const guardedSetting = <Setting>(
  setting: Setting,
  name: string,
  log: StoreLogger,
  otherwise?: unknown,
): Setting => (typeof setting === 'function' ? guarded(setting as never, name, log, otherwise) : setting)
