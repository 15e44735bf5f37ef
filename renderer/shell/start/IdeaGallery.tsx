/*
 * Offers ideas under a row of filters, or only a button to bring them back when they are hidden.
 * Filters, the removal button and the list each call `useIdeaCategories`, so all three agree on
 * the filter in force and on the pack behind it. A built-in idea only hands its prompt to
 * `onChoose`, while a pack's template starts a design through `opening`.
 */
import { confirmed } from 'renderer/interface'
import { type IdeaTemplate, ideaCategories, ideasFor, packRemovalText } from 'renderer/rules'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { IdeaArt } from './art/IdeaArt'
import { PackTemplateIdeas } from './PackTemplateIdeas'
import './idea-gallery.css'

/** Things to begin with, for whoever has no brief in mind. */
export function IdeaGallery({ onChoose }: { readonly onChoose: (prompt: string) => void }) {
  // Kept in the studio and not in the component, because the start page unmounts the gallery in
  // style mode and the choice would be lost.
  const { ideasHidden } = useStudio()
  const hidden = useWatched(ideasHidden)
  return (
    <section className="idea-gallery" aria-label="Ideas">
      <div className="idea-head">
        {!hidden && <IdeaFilters />}
        <div className="idea-actions">
          {!hidden && <PackRemoval />}
          <button
            type="button"
            className="quiet is-small"
            aria-expanded={!hidden}
            onClick={() => ideasHidden.set(!hidden)}
          >
            {hidden ? 'Show ideas' : 'Hide'}
          </button>
        </div>
      </div>
      {!hidden && <Ideas onChoose={onChoose} />}
    </section>
  )
}

/** The filters as the installed packs make them, and the one in force. */
function useIdeaCategories() {
  const { ideaCategory } = useStudio().start
  // The snapshot may carry no packs, which is treated like an empty list.
  const packs = useSnapshot((snapshot) => snapshot.packs) ?? []
  const categories = ideaCategories(packs)
  const key = useWatched(ideaCategory)
  // A pack may have been removed since its filter was chosen.
  const current = categories.find((category) => category.key === key) ?? categories[0]
  // A pack's filter has the key `pack:` and its id, so `pack:quiet` finds the pack `quiet`. For
  // other filters `pack` is undefined. `ideaCategories` must return at least one entry, or
  // `current.key` would throw. The stored key is not reset when its pack goes, so it applies again
  // if that pack returns.
  return { categories, current, pack: packs.find(({ id }) => current.key === `pack:${id}`) }
}

function IdeaFilters() {
  const { ideaCategory } = useStudio().start
  // Buttons compare with `current` and not with the stored key, so the filter fallen back to is
  // shown as pressed.
  const { categories, current } = useIdeaCategories()
  return (
    <fieldset className="idea-filters" aria-label="Kind of idea">
      {categories.map(({ key, label, pack }) => (
        <button
          key={key}
          type="button"
          className={`idea-filter${pack ? ' is-pack' : ''}`}
          aria-pressed={key === current.key}
          onClick={() => ideaCategory.set(key)}
        >
          {label}
        </button>
      ))}
    </fieldset>
  )
}

/** A pack of templates alone is seen nowhere else. */
function PackRemoval() {
  const { requests } = useStudio()
  const { pack } = useIdeaCategories()
  if (!pack) return null
  // A pack without a title is named by its id in the question.
  const { id, title = id } = pack
  // Declining ends here with false, and no request is sent.
  const remove = async () =>
    (await confirmed(packRemovalText(title))) && requests.invokeShowingError('packRemove', { id })
  return (
    <button type="button" className="quiet is-small" onClick={() => requests.runShowingError(remove)}>
      Remove pack
    </button>
  )
}

function Ideas({ onChoose }: { readonly onChoose: (prompt: string) => void }) {
  const { opening } = useStudio()
  const { current, pack } = useIdeaCategories()
  const useCases = useSnapshot(({ preferences }) => preferences.useCases)
  // All hooks stand above this return, so switching between a pack and a built-in filter keeps
  // their order.
  if (pack) return <PackTemplateIdeas pack={pack} onStart={opening.startFromTemplate} />
  return (
    <div className="ideas">
      {ideasFor(useCases)
        .filter((idea) => belongsTo(idea, current.key))
        .map(({ id, title, prompt, art, words }) => (
          <button key={id} type="button" className="idea" onClick={() => onChoose(prompt)}>
            <span className="art">
              <IdeaArt art={art} words={words} />
            </span>
            <span className="idea-title">{title}</span>
          </button>
        ))}
    </div>
  )
}

/**
 * “For you” and “More” let through whatever `ideasFor` returned. Any other filter has to equal the
 * idea's own category.
 */
const belongsTo = ({ category }: IdeaTemplate, filter: string): boolean =>
  filter === 'For you' || filter === 'More' || filter === category
