import { Failure } from '../native/Failure'

type Command = (parameters: never) => unknown

/**
 * The commands of the internal interface by name, such as `ozm/inputs/mousemove`: each folder adds its own. They may be
 * called on every pointer event, so they return at once and leave the rest to the next update.
 */
export class Commands {
  private readonly byName = new Map<string, Command>()

  add(commands: Readonly<Record<string, Command>>): void {
    for (const [name, command] of Object.entries(commands)) this.byName.set(name, command)
  }

  run(name: string, parameters: unknown): unknown {
    this.check(name)
    return this.byName.get(name)!(parameters as never)
  }

  check(name: string): void {
    if (!this.byName.has(name)) throw new Failure(`There is no command "${name}".`)
  }
}
