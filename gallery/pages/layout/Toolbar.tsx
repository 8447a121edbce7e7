/*
 * Shows a toolbar with a search field, a filter button and a separate action, then one with two
 * buttons alone. The field's wrapper starts from a width of 200 and grows into free space. The
 * buttons have no handlers, so a press changes nothing on the page.
 */
import { Button, TextInput, Toolbar } from '@marevo/ui';
import { View } from 'react-native';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="Controls and actions">
        <Toolbar actions={<Button icon="plus">New customer</Button>}>
          <View style={{ flexGrow: 1, flexBasis: 200 }}>
            <TextInput icon="search" placeholder="Name or phone number" />
          </View>
          <Button variant="secondary" icon="filter">
            Filter
          </Button>
        </Toolbar>
      </Sample>
      <Sample name="Controls only">
        <Toolbar>
          <Button variant="secondary">Today</Button>
          <Button variant="secondary">This week</Button>
        </Toolbar>
      </Sample>
    </>
  );
}
