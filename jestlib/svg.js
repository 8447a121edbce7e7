// Drawings as plain host elements: component tests look at properties, not at pixels.
const { createElement } = require('react');

const element = (name) => (props) => createElement(name, props);
const names = ['Svg', 'G', 'Path', 'Circle', 'Ellipse', 'Rect', 'Line', 'Polyline', 'Polygon', 'Text', 'Defs'];
module.exports = Object.fromEntries(names.map((name) => [name, element(`Svg${name}`)]));
module.exports.default = module.exports.Svg;
module.exports.__esModule = true;
