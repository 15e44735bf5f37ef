interface Properties {
  readonly noun: string
  readonly query: string
}

export const LibraryNoMatch = ({ noun, query }: Properties) => (
  <p className="library-no-match" role="status">
    No {noun} match “{query.trim()}”.
  </p>
)
