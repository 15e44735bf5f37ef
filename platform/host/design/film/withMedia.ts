import type { Shelf, Store } from '../../store/Store'
import type { DesignPlan } from '../plan/DesignPlan'
import { withClips } from './withClips'
import { withSounds } from './withSounds'

/** A film with the files of all that is to be seen and heard in it. Of other designs nothing changes. */
export const withMedia = async (store: Store, shelf: Shelf, plan: DesignPlan): Promise<DesignPlan> =>
  withSounds(store, shelf, await withClips(store, shelf, plan))
