interface ReviewNoteProps {
  readonly text?: string
}

/** A badge on a picture that could not be made; its text unfolds when somebody asks. */
export function ReviewNote({ text = "Couldn't regenerate" }: ReviewNoteProps) {
  return (
    <span className="review-note" role="note">
      <span aria-hidden>!</span>
      <span className="review-note-text">{text}</span>
    </span>
  )
}
