/** As it stands at the beginning of a line. */
export const capitalised = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).replace(/(?<=\p{L})'(?=\p{L})/gu, '’')

/** Words that lead on to what comes next, and stay behind where that is taken away. */
export const leading =
  /(?: (?:in|on|at|from|to|for|with|since|until|under|by|via|an|unter|per|am|im|in der|in den|ab|um|von|für|mit|bei|seit|bis|this|next|every|diesen|nächsten|jeden|the|a|our))+$/iu
