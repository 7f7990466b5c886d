/**
 * Adds the attribute `qmProperty` to every JSX element. Session replay uses it to name the element. It is JSON with the
 * component (`c`), its source file (`l`), its parent element (`p`) and the enclosing function (`w`).
 */
const { basename } = require('node:path');

const ATTRIBUTE = 'qmProperty';

const nameOf = (element) => {
  const { name } = element.openingElement;
  return name.type === 'JSXMemberExpression' ? name.property.name : name.name;
};

const functionAround = (path) => {
  for (let at = path.getFunctionParent(); at; at = at.getFunctionParent()) {
    const name = at.node.id?.name ?? at.parent.id?.name ?? at.parent.key?.name;
    if (name) return name;
  }
  return undefined;
};

module.exports = ({ types: t }) => ({
  visitor: {
    JSXElement(path, { filename = '' }) {
      if (filename.includes('node_modules')) return;
      const component = nameOf(path.node);
      const { attributes } = path.node.openingElement;
      if (component === 'Fragment' || attributes.some((a) => a.name?.name === ATTRIBUTE)) return;
      const parent = path.findParent((p) => p.isJSXElement());
      const tag = {
        c: component,
        l: basename(filename),
        p: parent ? nameOf(parent.node) : undefined,
        w: functionAround(path),
      };
      // first, so that a tag passed on in {...props} replaces it
      attributes.unshift(
        t.jsxAttribute(t.jsxIdentifier(ATTRIBUTE), t.jsxExpressionContainer(t.stringLiteral(JSON.stringify(tag)))),
      );
    },
  },
});
