import './error-line.css'

interface Properties {
  readonly text: string
  readonly onDismiss: () => void
}

/** What went wrong last, over whatever the person looks at. */
export const ErrorLine = ({ text, onDismiss }: Properties) => (
  <div className="error-line notice is-error" role="alert">
    <p>{text}</p>
    <button type="button" className="icon-button" aria-label="Dismiss error" onClick={onDismiss}>
      ×
    </button>
  </div>
)
