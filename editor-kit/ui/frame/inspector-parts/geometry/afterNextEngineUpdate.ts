import type { TrelvoEngine } from 'editor-kit/engine'

/** Reads what the engine has made of a change, such as a size that it had to lay out first. */
export function afterNextEngineUpdate<Result>(
  engine: Pick<TrelvoEngine, 'addPostUpdateCallback'>,
  read: () => Result,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const remove = engine.addPostUpdateCallback(() => {
      remove()
      try {
        resolve(read())
      } catch (error) {
        reject(error)
      }
    })
  })
}
