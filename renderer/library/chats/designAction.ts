import type { PayloadOf } from 'renderer/bridge'

type DesignChannel = 'pinDesign' | 'renameDesign' | 'duplicateDesign' | 'deleteDesign'

/** What a card's menu asks the host for, as a channel with its payload. */
export type DesignAction = {
  [Name in DesignChannel]: readonly [channel: Name, payload: PayloadOf<Name>]
}[DesignChannel]

/** What others see in the list. */
export const spokenResult = ([channel, payload]: DesignAction): string =>
  ({
    pinDesign: 'pinned' in payload && payload.pinned ? 'Pinned' : 'Unpinned',
    renameDesign: 'Renamed',
    duplicateDesign: 'Duplicated',
    deleteDesign: 'Deleted',
  })[channel]
