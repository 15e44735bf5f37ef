/*
 * Shows the search field in a narrow box and prints below it the query last handed to `onSearch`,
 * so the delay can be seen while typing.
 */
import { type ComponentProps, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { SearchField } from '.'

function Searching(props: Partial<ComponentProps<typeof SearchField>>) {
  // Starts empty in the filled state too, as a default value alone sets off no search.
  const [query, setQuery] = useState('')
  return (
    <div style={{ width: 190 }}>
      <SearchField
        onSearch={setQuery}
        clearLabel="Clear"
        inputProps={{ placeholder: 'Search', 'aria-label': 'Search' }}
        {...props}
      />
      <output style={{ font: '10px sans-serif' }}>{query && `Searched for "${query}"`}</output>
    </div>
  )
}

export default {
  part: 'SearchField',
  states: { empty: <Searching />, filled: <Searching defaultValue="Landscape" /> },
} satisfies Specimens
