import { setupFacts } from 'configurations'
import type { Clip, DesignPlan, Recording, Sound } from '../plan/DesignPlan'
import { cutFrom } from './cut'
import { recordingName } from './withSounds'

/** What the person brought for a design. */
export interface Material {
  readonly pictures: readonly string[]
  /** By the pictures that stand for them. */
  readonly clips: Readonly<Record<string, Clip & { readonly hasSound: boolean }>>
  readonly sounds: Readonly<
    Partial<Record<Sound, { readonly file: string; readonly medium: { readonly seconds: number } }>>
  >
}

/** A design with what the person brought in place of what would have been made for it. `wanted`: seconds that the brief names. */
export function withMaterial(planned: DesignPlan, { pictures, clips, sounds }: Material, wanted?: number): DesignPlan {
  const plan = { ...planned, pictures, ownPictures: pictures }
  if (!isFilm(plan)) return plan
  const film = withOwnClips(withOwnSounds(plan, sounds), clips)
  const isOfOwn = pictures.length > 1 || Object.keys(clips).length > 0
  const voice = sounds.speech?.medium.seconds
  if (isOfOwn) return cutFrom(film, { ...(wanted && { wanted }), ...(voice && { voice }) })
  return voice && !wanted ? { ...film, seconds: Math.ceil(voice) / plan.pages.length } : film
}

const isFilm = ({ setup }: DesignPlan) => setupFacts[setup].kind === 'film'

/** A film in which the person's own sounds are heard, and none is made in their place. */
export function withOwnSounds(plan: DesignPlan, sounds: Material['sounds']): DesignPlan {
  const own = Object.entries(sounds) as [Sound, NonNullable<Material['sounds'][Sound]>][]
  if (!isFilm(plan) || own.length === 0) return plan
  const recordings = own.flatMap(([sound, { file, medium }]) =>
    plan.pages.map((_, page): [string, Recording] => [
      recordingName(sound, page),
      { file, of: '', ownSeconds: medium.seconds },
    ]),
  )
  return {
    ...plan,
    sounds: [...new Set([...(plan.sounds ?? []), ...own.map(([sound]) => sound)])],
    recordings: { ...plan.recordings, ...Object.fromEntries(recordings) },
  }
}

/** Elsewhere clips are seen as the pictures that stand for them. */
export function withOwnClips(plan: DesignPlan, clips: Material['clips']): DesignPlan {
  if (!isFilm(plan) || Object.keys(clips).length === 0) return plan
  // What is said in a clip would be lost in music, and a voice over it in that.
  const isHeard = !plan.sounds?.length
  const own = Object.entries(clips).map(([picture, { hasSound, ...clip }]): [string, Clip] => [
    picture,
    { ...clip, ...(hasSound && isHeard && { isHeard }) },
  ])
  return { ...plan, clips: { ...plan.clips, ...Object.fromEntries(own) } }
}
