import { useRef } from 'react'

/**
 * A key for content that shows one subject after the other. Only what a hand has touched can hold something of the last one, such as an
 * open list or half a number: for the next subject it is made anew, and everything else stays and reads other values.
 */
export function useContentKey(subject: unknown) {
  const content = useRef({ subject, key: 0, isTouched: false }).current
  if (content.subject !== subject) {
    if (content.isTouched) content.key++
    content.isTouched = false
    content.subject = subject
  }
  const touch = () => {
    content.isTouched = true
  }
  return { key: content.key, touch }
}
