const beginnings =
  /^(?:(?:we(?:[’']re| are| have)|wir) \p{L}+ (?:(?:a|an|our|the|unsere?[nrms]?|eine?[nrms]?) )?|(?:our|the|an?|my|your|unsere?r?|(?:der|die|das|eine?)(?! \p{Ll}+e )) |(?:all about|everything about|introducing|discover|welcome to|willkommen (?:im|in|bei)) )/iu
const ends =
  / (?:that|which|who|with|for|and|in|on|at|from|to|so|because|is|are|mit|für|und|im|am|auf|bei|zu[rm]?|weil|ist|sind|[–—-]) .*$/iu

/** A headline with fewer words that still names its thing; the same where there are none to spare. */
export function shortened(headline: string): string {
  const ways = [headline.replace(beginnings, ''), headline.replace(ends, ''), headline.split(/[:.!?] /)[0]]
  const short = ways.find((way) => way.length < headline.length && /\p{L}{4}/u.test(way))
  return short ? short.charAt(0).toUpperCase() + short.slice(1) : headline
}
