import type { Snapshot } from './Snapshot'

/** What a host may leave out when it has nothing for it. */
const nothing = {
  documents: [],
  runningJobs: [],
  handedOver: [],
  signingIn: [],
  agentActivity: {},
  pageStage: {},
  styleProgress: {},
  permissions: {},
  variants: {},
  previewRequests: {},
  brands: [],
  packs: [],
  packSheets: [],
} as const satisfies Partial<Snapshot>

type Nullable<Fields> = { readonly [Name in keyof Fields]?: Fields[Name] | null }

/** The state as a host gives it. */
export type GivenSnapshot = Omit<Snapshot, keyof typeof nothing | 'providers'> &
  Nullable<Pick<Snapshot, keyof typeof nothing>> & { readonly providers?: Nullable<Snapshot['providers']> | null }

/** From here on every list and map is there. */
export function readSnapshot({ providers, ...given }: GivenSnapshot): Snapshot {
  const there = Object.entries(given).filter(([, value]) => value !== null && value !== undefined)
  return {
    ...nothing,
    ...(Object.fromEntries(there) as Omit<Snapshot, 'providers'>),
    providers: { models: providers?.models ?? [], connections: providers?.connections ?? {} },
  }
}
