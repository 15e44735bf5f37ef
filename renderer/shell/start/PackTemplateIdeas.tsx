/*
 * Shows a pack's templates as buttons that pass the whole template to `onStart`. Source and item
 * together form the key, so items in different sources may share a name.
 */
import type { PackSummary, PackTemplate } from 'renderer/bridge'

interface Properties {
  /**
   * Its `templates` may be missing, which leaves the list empty.
   */
  readonly pack: PackSummary
  readonly onStart: (template: PackTemplate) => void
}

/** An installed pack's templates, each of which becomes a design at once. */
export const PackTemplateIdeas = ({ pack, onStart }: Properties) => (
  <div className="ideas pack-templates">
    {pack.templates?.map((template) => (
      <button
        key={`${template.source}/${template.item}`}
        type="button"
        className="idea pack-template"
        onClick={() => onStart(template)}
      >
        <span className="art pack-template-art">
          {template.preview && <img src={template.preview} alt="" loading="lazy" />}
          <span className="pack-tag badge">pack</span>
        </span>
        <span className="idea-title">{template.title}</span>
      </button>
    ))}
  </div>
)
