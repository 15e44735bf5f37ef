/*
 * Lets components read a CSS variable from the themed element around them and draws them again
 * when its value changes. Mounted readers register in a shared set, and one observer of attributes
 * calls them all; the first reader creates it and the last one to leave disconnects it.
 */
import { useStableCallback } from 'basics/react'
import { useContext, useLayoutEffect, useState } from 'react'
import { parseThemePixelValue, publicThemeElement } from './readTheme'
import { ThemeContext } from './ThemeContext'

/** One observer serves all readers, however many parts read the theme. */
const readers = new Set<() => void>()
let observer: MutationObserver | undefined

/** The value of a theme variable, read anew whenever theme or scale change. */
export function useThemeToken(token: string): string
export function useThemeToken<Value>(token: string, parse: (text: string) => Value | undefined): Value | string
export function useThemeToken<Value>(token: string, parse?: (text: string) => Value | undefined): Value | string {
  const { container } = useContext(ThemeContext)
  // Chosen at the first render and kept; the document's root stands in where no themed element is
  // found.
  const [element] = useState(() => publicThemeElement(container) ?? document.documentElement)
  const latestParse = useStableCallback(parse)
  const [value, setValue] = useState(() => readToken(element, token, parse))

  useLayoutEffect(() => {
    // The result is wrapped in a function because React would call a parsed value that is itself a
    // function.
    const update = () => setValue(() => readToken(element, token, latestParse))
    readers.add(update)
    // Catches a change made between rendering and this effect, and a new token.
    update()
    observer ??= new MutationObserver(() => {
      for (const read of readers) read()
    })
    // Observing an element again replaces its earlier registration, so many readers of one element
    // cause no repeated calls.
    observer.observe(element, { attributes: true, attributeOldValue: true })
    return () => {
      readers.delete(update)
      if (readers.size > 0) return
      observer?.disconnect()
      observer = undefined
    }
  }, [element, token, latestParse])
  return value
}

function readToken<Value>(element: Element, token: string, parse?: (text: string) => Value | undefined) {
  const text = getComputedStyle(element).getPropertyValue(token).trim()
  return parse?.(text) ?? text
}

/** A theme variable in pixels. */
export const useThemePixelToken = (token: string, fallback: number): number =>
  useThemeToken(token, (text) => parseThemePixelValue(text, token, fallback)) as number
