/*
 * The fixed choices for a letter-case control; the const assertion keeps the ids as literal types,
 * not plain strings.
 */
import { IkIcon } from 'renderer/inspector-kit'

export const letterCases = [
  { id: 'none', label: 'As typed', content: <IkIcon name="None" /> },
  { id: 'uppercase', label: 'Uppercase', content: <IkIcon name="CaseUpper" /> },
  { id: 'lowercase', label: 'Lowercase', content: <IkIcon name="CaseLower" /> },
  { id: 'capitalize', label: 'Title case', content: <IkIcon name="CaseTitle" /> },
] as const
