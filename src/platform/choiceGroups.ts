/**
 * Begins the id of a group of radio buttons in which the arrow keys choose, as in a browser's own. In all others they only move, since a
 * choice there may send something.
 */
export const ARROWS_CHOOSE = 'arrows-choose';
