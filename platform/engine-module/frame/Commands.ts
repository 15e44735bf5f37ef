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
    return this.need(name)(parameters as never)
  }

  check(name: string): void {
    this.need(name)
  }

  private need(name: string): Command {
    const command = this.byName.get(name)
    if (!command) throw new Failure(`There is no command "${name}".`)
    return command
  }
}
