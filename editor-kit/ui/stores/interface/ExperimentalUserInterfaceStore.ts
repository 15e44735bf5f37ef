import { observable } from 'mobx'

/** Values that registered components and plugins share under keys of their own. */
export class ExperimentalUserInterfaceStore {
  readonly globalState = observable.map<string, unknown>()
}
