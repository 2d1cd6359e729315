import { type ASTNode, type ASTVisitor, visit as walk } from '@0no-co/graphql.web';

/** Takes the place of "graphql" in the application's bundles (see metro.config.js). */
export * from '@0no-co/graphql.web';

const goOn = () => undefined;

/** The small library fails on handlers for a kind of node that name only "leave". */
export function visit<Node extends ASTNode>(root: Node, visitor: ASTVisitor): Node {
  const handlers = Object.entries(visitor).map(([kind, handler]) => [
    kind,
    typeof handler === 'object' ? { enter: goOn, ...handler } : handler,
  ]);
  return walk(root, Object.fromEntries(handlers));
}
