/** What an editor does with its design beyond single calls of the engine. */
export { EngineFacade } from './EngineFacade'
